// 画人物用的笔。人站在井边：每种材料上冷下暖，左边的轮廓有一线井光，右半身背光。
import { 混, 十六 } from './立体.mjs'

const 夜 = [24, 26, 54], 井光 = [255, 176, 88]
const 读色 = 色 => [1, 3, 5].map(位 => parseInt(色.slice(位, 位 + 2), 16))
const 色阶 = 各档 => 各档.map(([处, 色, 浓 = 1]) => `<stop offset="${处}" stop-color="${色}"${浓 < 1 ? ` stop-opacity="${浓}"` : ''}/>`).join('')

export class 画稿 {
  #渐变 = new Map()
  #图形 = []

  // 相同的渐变只写一次；答它的引用。
  #取(种类, 处, 档) {
    const 写 = `<${种类} id="?" gradientUnits="userSpaceOnUse" ${处}>${色阶(档)}</${种类}>`
    if (!this.#渐变.has(写)) this.#渐变.set(写, 'g' + this.#渐变.size.toString(36))
    return `url(#${this.#渐变.get(写)})`
  }
  料(色, [上, 下] = [-150, 150], 明 = 1) {
    const 底 = 读色(色).map(值 => 值 * 明), 斜 = 下 - 上 < 200 ? 0 : (下 - 上) * 0.22 // 小件只分上下
    return this.#取('linearGradient', `x1="${斜}" y1="${上}" x2="${-斜}" y2="${下}"`, [
      [0, 十六(混(底, 夜, 0.62))], [0.5, 十六(混(底, 夜, 0.12))], [1, 十六(混(底.map(值 => 值 * 1.06), 井光, 0.34))]])
  }
  边光([左, 右], 强 = 1) {
    return this.#取('linearGradient', `x1="${左}" y1="40" x2="${右}" y2="-20"`,
      [[0, '#ffcf86', 强], [0.5, '#ff9d4e', 强 * 0.45], [1, '#6f7fc0', 强 * 0.35]])
  }
  辉(x, y, 半径, 色, 浓 = 0.6) {
    this.圆(x, y, 半径, this.#取('radialGradient', `cx="${x}" cy="${y}" r="${半径}"`, [[0, 色, 浓], [1, 色, 0.001]]))
  }

  // 有材质、有边光的一块；界 是材质由冷到暖的上下界，光 是边光由亮到暗的左右界。
  块(路, 色, { 界, 明, 光 = [-110, 60], 光强 } = {}) {
    this.#图形.push(`<path d="${路}" fill="${this.料(色, 界, 明)}" stroke="${this.边光(光, 光强)}" stroke-width="3" stroke-linejoin="round"/>`)
  }
  面(路, 填, 浓 = 1) { this.#图形.push(`<path d="${路}" fill="${填}"${浓 < 1 ? ` opacity="${浓}"` : ''}/>`) }
  影(路, 浓 = 0.3) { this.面(路, '#15132e', 浓) }
  线(路, 色, 宽, 浓 = 1) {
    this.#图形.push(`<path d="${路}" fill="none" stroke="${色}" stroke-width="${宽}" stroke-linecap="round" stroke-linejoin="round"${浓 < 1 ? ` opacity="${浓}"` : ''}/>`)
  }
  椭圆(x, y, 横, 竖, 填, 浓 = 1) {
    this.#图形.push(`<ellipse cx="${x}" cy="${y}" rx="${横}" ry="${竖}" fill="${填}"${浓 < 1 ? ` opacity="${浓}"` : ''}/>`)
  }
  圆(x, y, 半径, 填, 浓) { this.椭圆(x, y, 半径, 半径, 填, 浓) }
  星(x, y, 长, 色 = '#ffe7b0') {
    const 腰 = 长 * 0.14
    this.面(`M${x} ${y - 长}Q${x + 腰} ${y - 腰} ${x + 长} ${y}Q${x + 腰} ${y + 腰} ${x} ${y + 长}Q${x - 腰} ${y + 腰} ${x - 长} ${y}Q${x - 腰} ${y - 腰} ${x} ${y - 长}Z`, 色)
  }
  组(变换, 画) {
    this.#图形.push(`<g transform="${变换}">`)
    画()
    this.#图形.push('</g>')
  }

  // 变换：取景；底：垫在人后面的图形。
  写出(宽, 高, 变换 = '', 底 = '') {
    const 渐变 = [...this.#渐变].map(([写, 名]) => 写.replace('?', 名)).join('')
    const 数短 = 文 => 文.replace(/-?\d+\.\d{2,}/g, 数 => String(+(+数).toFixed(2)))
    return 数短(`<svg xmlns="http://www.w3.org/2000/svg" width="${宽}" height="${高}"><defs>${渐变}</defs>${底}<g${变换 && ` transform="${变换}"`}>${this.#图形.join('')}</g></svg>`)
  }
}
