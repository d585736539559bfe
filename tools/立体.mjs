// 把三维的平面投影成多边形，由远及近地画成 SVG，看不见的不写。画深井.mjs 与 画城镇.mjs 用它。
// 世界里 y 向上，井口是原点处半径 1 的圆；画面上 y 向下。
const { sin, cos, PI, min, max, floor, ceil, hypot } = Math

export const 混 = (a, b, t) => a.map((v, i) => v + (b[i] - v) * min(1, max(0, t)))
export const 十六 = c => '#' + c.map(v => Math.round(min(255, max(0, v))).toString(16).padStart(2, '0')).join('')
export const 圆上 = (r, a, y) => [r * sin(a), y, r * cos(a)]
export const 写路 = (q, [左, 上] = [0, 0]) => 'M' + q.map(p => `${+(p[0] - 左).toFixed(1)} ${+(p[1] - 上).toFixed(1)}`).join('L') + 'Z'

// 相机在 眼 处，向前低头 俯 弧度；心 是画面上正对着的一点。
export class 立体 {
  constructor({ 宽, 高, 眼, 俯, 焦, 心, 种 }) {
    Object.assign(this, { 宽, 高, 眼, 俯, 焦, 心, 种, 各面: [] })
  }
  随 = () => (this.种 = (this.种 * 16807) % 2147483647) / 2147483647 // 每次画出来都一样

  投 = ([x, y, z]) => {
    const dy = y - this.眼[1], dz = z - this.眼[2], dx = x - this.眼[0]
    const f = dz * cos(this.俯) - dy * sin(this.俯), u = dz * sin(this.俯) + dy * cos(this.俯)
    return [this.心[0] + this.焦 * dx / f, this.心[1] - this.焦 * u / f, f]
  }
  // 法：朝外的方向，背对相机的不要；近：同样远时让它后画。
  面(点, 法, 色, 近 = 0) {
    const 中 = [0, 1, 2].map(k => 点.reduce((s, p) => s + p[k], 0) / 点.length)
    const 向 = this.眼.map((v, k) => v - 中[k])
    if (向[0] * 法[0] + 向[1] * 法[1] + 向[2] * 法[2] <= 0) return
    const q = 点.map(this.投)
    if (q.some(p => p[2] < 0.2)) return
    this.各面.push({ 远: hypot(...向) - 近, q, 色: 十六(色) })
  }
  圆(r, y, n) { return [...Array(n).keys()].map(i => this.投(圆上(r, i / n * 2 * PI, y))) }

  // 由远及近写出各条路径，相邻同色的并成一条。只留下露出来的；要看(x, y) 为假的地方不算。
  写出(原点, 要看 = () => true) {
    this.各面.sort((甲, 乙) => 乙.远 - 甲.远)
    const W = this.宽 / 2, H = this.高 / 2, 号 = new Int32Array(W * H).fill(-1) // 在半尺寸的格子里按次序涂一遍编号
    this.各面.forEach(({ q }, n) => {
      const p = q.map(v => [v[0] / 2, v[1] / 2])
      for (let y = max(0, floor(min(...p.map(v => v[1])))); y < min(H, ceil(max(...p.map(v => v[1])))); ++y) {
        const xs = []
        for (let i = 0; i < p.length; ++i) {
          const a = p[i], b = p[(i + 1) % p.length]
          if ((a[1] <= y + .5) !== (b[1] <= y + .5)) xs.push(a[0] + (b[0] - a[0]) * (y + .5 - a[1]) / (b[1] - a[1]))
        }
        xs.sort((a, b) => a - b)
        for (let x = max(0, Math.round(xs[0])); x < min(W, Math.round(xs[1])); ++x) 号[y * W + x] = n
      }
    })
    const 见 = new Map()
    for (let y = 0; y < H; ++y) for (let x = 0; x < W; ++x) {
      const n = 号[y * W + x]
      if (n >= 0 && 要看(x * 2 + 1, y * 2 + 1)) 见.set(n, (见.get(n) ?? 0) + 1)
    }
    // 略微撑大，相邻的面之间才不漏光
    const 撑 = q => {
      const x = q.reduce((s, p) => s + p[0], 0) / q.length, y = q.reduce((s, p) => s + p[1], 0) / q.length
      return q.map(p => { const l = hypot(p[0] - x, p[1] - y) || 1; return [p[0] + (p[0] - x) / l * 0.8, p[1] + (p[1] - y) / l * 0.8] })
    }
    const 组 = []
    this.各面.forEach(({ q, 色 }, n) => {
      if (!(见.get(n) > 2)) return
      const 上 = 组.at(-1)
      if (上 && 上.色 === 色) 上.d += 写路(撑(q), 原点); else 组.push({ 色, d: 写路(撑(q), 原点) })
    })
    return 组.map(g => `<path fill="${g.色}" d="${g.d}"/>`).join('\n')
  }
}

// ---- 深井：阶梯每圈 40 级，外缘贴墙；越深越亮，由冷转暖 ----
const 圈 = 5, 每圈 = 40, 落 = 0.62, 外 = 1, 内 = 0.73, 厚 = 0.06, 始 = 2.2, 砖层 = 3
export const 井底 = -圈 * 落
const 阶 = [[0, [34, 46, 66]], [0.16, [48, 52, 68]], [0.36, [104, 70, 54]], [0.6, [204, 118, 52]], [0.85, [255, 190, 98]], [1, [255, 238, 196]]]
function 光色(y, 强) {
  const t = min(1, max(0, y / 井底))
  let i = 1
  while (阶[i][0] < t) ++i
  const [甲, 乙] = [阶[i - 1], 阶[i]]
  return 混([5, 6, 11], 混(甲[1], 乙[1], (t - 甲[0]) / (乙[0] - 甲[0])), 强)
}
// 近：光离井口多近；大于 1 时浅处就亮。
export function 挖井(景, 近 = 1) {
  const 光 = (y, 强) => 光色(y * 近, 强)
  const 墙 = (a, b, 从, 到) => {
    for (let y1 = 从; y1 > 到 + 0.001; y1 -= 落 / 砖层) {
      const y2 = max(到, y1 - 落 / 砖层)
      景.面([圆上(外, a, y1), 圆上(外, b, y1), 圆上(外, b, y2), 圆上(外, a, y2)], 圆上(-1, (a + b) / 2, 0), 光((y1 + y2) / 2, 0.3 + 0.16 * 景.随()))
    }
  }
  for (let i = 0; i < 圈 * 每圈; ++i) {
    const a = i / 每圈 * PI * 2 + 始, b = a + PI * 2 / 每圈, 级 = 落 / 每圈, y = -级 * i
    const 噪 = 0.86 + 0.28 * 景.随()
    if (i < 每圈) 墙(a, b, 0, y)
    墙(a, b, y, y - 落)
    景.面([圆上(内, a, y), 圆上(内, b, y), 圆上(外, b, y), 圆上(外, a, y)], [0, 1, 0], 光(y, (i % 2 ? 0.52 : 0.64) * 噪), 0.02)
    景.面([圆上(内, a, y - 厚), 圆上(内, b, y - 厚), 圆上(内, b, y), 圆上(内, a, y)], 圆上(-1, (a + b) / 2, 0), 光(y - 0.55, 1.0 * 噪), 0.03)
    景.面([圆上(内, b, y), 圆上(外, b, y), 圆上(外, b, y - 级 * 2), 圆上(内, b, y - 级 * 2)], [cos(b), 0, -sin(b)], 光(y - 0.35, 0.9), 0.02)
  }
}
// 画面上的一点是否在多边形里
export function 在里面(边, x, y) {
  let 里 = false
  for (let i = 0, j = 边.length - 1; i < 边.length; j = i++) {
    const a = 边[i], b = 边[j]
    if ((a[1] > y) !== (b[1] > y) && x < (b[0] - a[0]) * (y - a[1]) / (b[1] - a[1]) + a[0]) 里 = !里
  }
  return 里
}
