// 图标的轮廓：读入 SVG 路径，转动、镜像、缩放到给定的框里，再写出来。
// 读入时一切都化为绝对坐标的 M、L、C、Z，后面就只有点要变换。

const 参数个数 = { M: 2, L: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, T: 2, A: 7, Z: 0 }
const 数 = '[-+]?(?:\\d+\\.?\\d*|\\.\\d+)(?:e[-+]?\\d+)?'
const 各数 = new RegExp(数, 'gi')
// 弧的两个标志可以紧贴着后面的数："a1 1 0 012.5"。
const 各弧 = new RegExp([数, 数, 数, '[01]', '[01]', 数, 数].map(项 => `(${项})`).join('[\\s,]*'), 'gi')

// 答 [{ 令: 'M' | 'L' | 'C' | 'Z', 点: [x, y, …] }]
export function 读轮廓(文本) {
  const 段 = []
  let x = 0, y = 0, 起 = [0, 0], 柄 = null // 柄：上一段曲线的末控制点，S 与 T 由它对称而来
  const 记 = (令, 点) => {
    段.push({ 令, 点 })
    ;[x, y] = 点.slice(-2)
  }
  const 二次 = (cx, cy, tx, ty) =>
    记('C', [x + (cx - x) * 2 / 3, y + (cy - y) * 2 / 3, tx + (cx - tx) * 2 / 3, ty + (cy - ty) * 2 / 3, tx, ty])

  for (const [, 字, 余] of 文本.matchAll(/([mlhvcsqtaz])([^mlhvcsqtaz]*)/gi)) {
    const 令 = 字.toUpperCase(), 个数 = 参数个数[令]
    if (令 === 'Z') {
      段.push({ 令, 点: [] })
      ;[x, y] = 起
      柄 = null
      continue
    }
    const 全部 = 令 === 'A' ? [...余.matchAll(各弧)].flatMap(合 => 合.slice(1).map(Number)) : 余.match(各数).map(Number)
    for (let 位 = 0; 位 < 全部.length; 位 += 个数) {
      const [移x, 移y] = 字 === 令 ? [0, 0] : [x, y]
      const 项 = 全部.slice(位, 位 + 个数)
      const 点 = 令 === 'A' ? [] : 项.map((值, 序) => 值 + (令 === 'V' || 序 % 2 ? 移y : 移x))
      const 对称 = 柄 ? [2 * x - 柄[0], 2 * y - 柄[1]] : [x, y]
      柄 = null
      if (令 === 'M') {
        记(位 ? 'L' : 'M', 点)
        if (!位) 起 = 点
      } else if (令 === 'L') 记('L', 点)
      else if (令 === 'H') 记('L', [点[0], y])
      else if (令 === 'V') 记('L', [x, 点[0]])
      else if (令 === 'C' || 令 === 'S') {
        const 曲 = 令 === 'C' ? 点 : [...对称, ...点]
        记('C', 曲)
        柄 = 曲.slice(2, 4)
      } else if (令 === 'Q' || 令 === 'T') {
        const 控 = 令 === 'Q' ? 点.slice(0, 2) : 对称
        二次(...控, ...点.slice(-2))
        柄 = 控
      } else {
        for (const 曲 of 弧化曲线(x, y, ...项.slice(0, 5), 项[5] + 移x, 项[6] + 移y)) 记('C', 曲)
      }
    }
  }
  return 段
}

// 椭圆弧 → 每段不过四分之一圈的三次曲线。
function 弧化曲线(x1, y1, rx, ry, 倾, 大弧, 顺, x2, y2) {
  const c = Math.cos(倾 * Math.PI / 180), s = Math.sin(倾 * Math.PI / 180)
  const 半x = (c * (x1 - x2) + s * (y1 - y2)) / 2, 半y = (c * (y1 - y2) - s * (x1 - x2)) / 2
  const 超 = Math.max(1, Math.hypot(半x / rx, 半y / ry)) // 半径够不着两端时放大到刚好
  const a = Math.abs(rx) * 超, b = Math.abs(ry) * 超
  const 距 = (半x / a) ** 2 + (半y / b) ** 2
  if (!距) return []
  const 偏 = Math.sqrt(Math.max(0, 1 / 距 - 1)) * (大弧 === 顺 ? -1 : 1)
  const 心x = 偏 * a * 半y / b, 心y = -偏 * b * 半x / a
  const 始 = Math.atan2((半y - 心y) / b, (半x - 心x) / a)
  let 扫 = Math.atan2((-半y - 心y) / b, (-半x - 心x) / a) - 始
  if (顺 && 扫 < 0) 扫 += 2 * Math.PI
  if (!顺 && 扫 > 0) 扫 -= 2 * Math.PI

  const 段数 = Math.ceil(Math.abs(扫) / (Math.PI / 2) - 1e-6), 步 = 扫 / 段数, 柄 = 4 / 3 * Math.tan(步 / 4)
  const 放回 = (u, v) => [
    c * (a * u + 心x) - s * (b * v + 心y) + (x1 + x2) / 2,
    s * (a * u + 心x) + c * (b * v + 心y) + (y1 + y2) / 2,
  ]
  return Array.from({ length: 段数 }, (_, 位) => {
    const 甲 = 始 + 位 * 步, 乙 = 甲 + 步
    const [ca, sa, cb, sb] = [Math.cos(甲), Math.sin(甲), Math.cos(乙), Math.sin(乙)]
    return [...放回(ca - 柄 * sa, sa + 柄 * ca), ...放回(cb + 柄 * sb, sb - 柄 * cb), ...放回(cb, sb)]
  })
}

const 逐点 = (段, 映射) => 段.map(({ 令, 点 }) => {
  const 新 = []
  for (let 位 = 0; 位 < 点.length; 位 += 2) 新.push(...映射(点[位], 点[位 + 1]))
  return { 令, 点: 新 }
})

function 外框(段) {
  let 左 = Infinity, 上 = Infinity, 右 = -Infinity, 下 = -Infinity, x = 0, y = 0
  for (const { 点 } of 段.filter(({ 令 }) => 令 !== 'Z')) {
    const [终x, 终y] = 点.slice(-2)
    // 曲线取样到排版够用的精度；直线只看终点。
    for (let t = 点.length > 2 ? 0.125 : 1; t <= 1; t += 0.125) {
      const s = 1 - t, [p, q, r, w] = [s ** 3, 3 * s * s * t, 3 * s * t * t, t ** 3]
      const 曲 = 点.length > 2 ? 点 : [终x, 终y, 终x, 终y]
      const px = p * x + q * 曲[0] + r * 曲[2] + w * 终x, py = p * y + q * 曲[1] + r * 曲[3] + w * 终y
      左 = Math.min(左, px), 右 = Math.max(右, px), 上 = Math.min(上, py), 下 = Math.max(下, py)
    }
    ;[x, y] = [终x, 终y]
  }
  return { 左, 上, 宽: 右 - 左, 高: 下 - 上 }
}

// 镜像、转动若干度，然后居中放进给定的框，尽量大。
export function 摆放(段, 角度, 镜像, 框) {
  const c = Math.cos(角度 * Math.PI / 180), s = Math.sin(角度 * Math.PI / 180), 向 = 镜像 ? -1 : 1
  const 转过 = 逐点(段, (x, y) => [c * 向 * x - s * y, s * 向 * x + c * y])
  const 界 = 外框(转过), 倍 = Math.min(框.宽 / 界.宽, 框.高 / 界.高)
  const 左 = 框.左 + (框.宽 - 界.宽 * 倍) / 2, 上 = 框.上 + (框.高 - 界.高 * 倍) / 2
  return 逐点(转过, (x, y) => [(x - 界.左) * 倍 + 左, (y - 界.上) * 倍 + 上])
}

export const 写轮廓 = 段 => 段.map(({ 令, 点 }) => 令 + 点.map(值 => Math.round(值 * 10) / 10).join(' ')).join('')
