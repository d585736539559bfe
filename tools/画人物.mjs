// 人物的立绘与战斗中的四张脸：「小满」是立绘，「小满·待机」「小满·攻击」「小满·受击」「小满·痛苦」是方的脸。
import { 画脸 } from './人物脸.mjs'
import { 画稿 } from './人物笔.mjs'

const 低头 = { 待机: 0, 攻击: -4, 受击: 8, 痛苦: 5 }
const 立绘 = [600, 900], 脸边 = 256, 脸宽 = 264 // 脸宽：方脸收进头周围多大的一块

function 画人(人, 情) {
  const 笔 = new 画稿(), [心x, 下巴, 倍, 倾] = 人.头
  const 心y = 下巴 - (人.脸.长 ?? 122) * 倍
  const 在头上 = 画 => 笔.组(`translate(${心x} ${心y}) rotate(${倾 + 低头[情]}) scale(${倍})`, 画)
  在头上(() => 人.后?.(笔))
  人.身(笔)
  在头上(() => {
    画脸(笔, 人.脸, 情)
    人.前(笔, 情)
  })
  人.末?.(笔)
  const 边 = 脸边 / (脸宽 * 倍)
  return { 笔, 取脸: `scale(${边}) translate(${脸宽 / 2 * 倍 - 心x} ${脸宽 * 0.54 * 倍 - 心y})` }
}

// 脸后面的一方暮色，各人有各人的颜色。
const 暮色 = 色 => `<defs><radialGradient id="底" gradientUnits="userSpaceOnUse" cx="96" cy="236" r="250"><stop offset="0" stop-color="#f0a45a"/>` +
  `<stop offset="0.4" stop-color="${色}"/><stop offset="1" stop-color="#141628"/></radialGradient></defs><path d="M0 0H256V256H0Z" fill="url(#底)"/>`

export function* 画众人(众人) {
  for (const [名, 人] of Object.entries(众人)) {
    yield [名, ...立绘, 画人(人, '待机').笔.写出(...立绘)]
    for (const 情 of Object.keys(低头)) {
      const { 笔, 取脸 } = 画人(人, 情)
      yield [`${名}·${情}`, 脸边, 脸边, 笔.写出(脸边, 脸边, 取脸, 暮色(人.底色))]
    }
  }
}
