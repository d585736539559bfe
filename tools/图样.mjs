// 把一条图片记录画成 SVG：底、框、图标。
// 游戏里的绘制器只认路径、渐变与不透明度，因此不用滤镜、蒙版和文字。
import { 读轮廓, 摆放, 写轮廓 } from './轮廓.mjs'

const 调和 = (甲, 乙, 比) => '#' + [1, 3, 5].map(位 => {
  const [一, 二] = [甲, 乙].map(色 => parseInt(色.slice(位, 位 + 2), 16))
  return Math.round(一 + (二 - 一) * 比).toString(16).padStart(2, '0')
}).join('')
const 提亮 = (色, 比) => 调和(色, '#ffffff', 比)
const 压暗 = (色, 比) => 调和(色, '#05060a', 比)

const 竖渐变 = (名, 高, ...各色) =>
  `<linearGradient id="${名}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${高}">` +
  各色.map(([处, 色]) => `<stop offset="${处}" stop-color="${色}"/>`).join('') + '</linearGradient>'

// 轮廓按宽高的比例写；V 后面只有竖向的一个数。
const 按比例 = (轮廓, 宽, 高, 边) => {
  const 横 = 比 => (边 + (宽 - 2 * 边) * 比).toFixed(1), 竖 = 比 => (边 + (高 - 2 * 边) * 比).toFixed(1)
  return `<path d="${轮廓.replace(/V([\d.]+)|([\d.]+) ([\d.]+)/g, (_, 独, x, y) => (独 ? 'V' + 竖(独) : `${横(x)} ${竖(y)}`))}"`
}

// 底的形状，四周让出 边。
const 形状 = {
  方: (宽, 高, 边) =>
    `<rect x="${边}" y="${边}" width="${宽 - 2 * 边}" height="${高 - 2 * 边}" rx="${Math.min(宽, 高) * 0.1}"`,
  圆: (宽, 高, 边) => `<ellipse cx="${宽 / 2}" cy="${高 / 2}" rx="${宽 / 2 - 边}" ry="${高 / 2 - 边}"`,
  盾: (...框) => 按比例('M.5 0C.66 .07 .82 .09 .96 .08C1 .5 .9 .82 .5 1C.1 .82 0 .5 .04 .08C.18 .09 .34 .07 .5 0Z', ...框),
  晶: (...框) => 按比例('M.5 0L.95 .25V.75L.5 1L.05 .75V.25Z', ...框),
}
// 图标四周的留白，占短边的比例。
export const 留白 = { 无: 0.04, 方: 0.15, 圆: 0.2, 盾: 0.21, 晶: 0.21 }

// 颜色可以只写一种，上下的明暗由它而来。
const 上下色 = 颜色 => (Array.isArray(颜色) ? 颜色 : [提亮(颜色, 0.18), 压暗(颜色, 0.45)])

function 画底({ 图标, 颜色, 底, 底色, 框, 尺寸: [宽, 高] }) {
  const 辉光 = 调和(底色, 图标 ? 上下色(颜色)[0] : 框, 0.3)
  const 线 = Math.min(宽, 高) * 0.028, 层 = 边 => 形状[底](宽, 高, 线 * 边)
  return `<defs><radialGradient id="a" gradientUnits="userSpaceOnUse" cx="${宽 / 2}" cy="${高 * 0.38}" r="${Math.max(宽, 高) * 0.68}">` +
    `<stop offset="0" stop-color="${辉光}"/><stop offset="0.6" stop-color="${底色}"/>` +
    `<stop offset="1" stop-color="${压暗(底色, 0.6)}"/></radialGradient>` +
    竖渐变('b', 高, [0, 提亮(框, 0.35)], [0.5, 框], [1, 压暗(框, 0.5)]) + '</defs>' +
    `${层(1)} fill="url(#a)" stroke="#08090c" stroke-width="${线 * 2}"/>` +
    `${层(1.2)} fill="none" stroke="url(#b)" stroke-width="${线}"/>` +
    `${层(2.2)} fill="none" stroke="#000000" stroke-opacity="0.35" stroke-width="${线}"/>`
}

function 画图标({ 底, 颜色, 转, 镜像, 成对, 杆, 尺寸: [宽, 高] }, 轮廓) {
  const 短 = Math.min(宽, 高), 空 = 短 * 留白[底], 段 = 读轮廓(轮廓)
  const 框 = { 左: 空, 上: 空, 宽: 宽 - 2 * 空, 高: 高 - 2 * 空 }, 放 = (...项) => 写轮廓(摆放(段, ...项))
  const [上, 下] = 上下色(颜色)
  const 画 = d => `<path d="${d}" stroke="#000000" stroke-width="${短 * 0.03}" opacity="0.5" transform="translate(0 ${短 * 0.012})"/>` +
    `<path d="${d}" fill="url(#c)" stroke="url(#d)" stroke-width="${短 * 0.008}"/>`
  const 渐变 = '<defs>' + 竖渐变('c', 高, [0.12, 上], [0.88, 下]) +
    竖渐变('d', 高, [0.1, 提亮(上, 0.6)], [0.6, 下], [1, 压暗(下, 0.5)]) + '</defs>'
  if (成对) {
    const 半 = { ...框, 宽: (框.宽 - 空) / 2 }
    return 渐变 + 画(放(转, 镜像, 半) + 放(-转, !镜像, { ...半, 左: (宽 + 空) / 2 }))
  }
  if (杆) {
    const 头 = { ...框, 高: 框.宽 * 1.15 }, 粗 = 短 * 杆, 左 = (宽 - 粗) / 2, 梢 = 高 - 空
    return 渐变 + 画(`M${左} ${头.高 * 0.8}H${左 + 粗}L${左 + 粗 * 0.8} ${梢}H${左 + 粗 * 0.2}Z`) + 画(放(转, 镜像, 头))
  }
  return 渐变 + 画(放(转, 镜像, 框))
}

export const 画图样 = (记录, 轮廓) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${记录.尺寸[0]}" height="${记录.尺寸[1]}">` +
  (记录.底 === '无' ? '' : 画底(记录)) + (轮廓 ? 画图标(记录, 轮廓) : '') + '</svg>'
