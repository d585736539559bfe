// 画出标题画面的两张图（深井、地砖）：从井口斜着往下看的螺旋阶梯。
// 真三维，投影成多边形，由远及近地画，看不见的不写。在仓库根目录运行：node tools/画深井.mjs
import fs from 'fs'
const 宽 = 1080, 高 = 2250

// 相机；标题画面.cpp 里让人走在阶梯上的那几个数与它相同。
const 眼 = [0, 2.5, -1.42], 俯 = 1.1, 焦 = 1560, 心 = [540, 1330]
const { sin, cos, PI, min, max, floor, ceil, hypot } = Math
function 投([x, y, z]) {
  const dy = y - 眼[1], dz = z - 眼[2]
  const f = dz * cos(俯) - dy * sin(俯), u = dz * sin(俯) + dy * cos(俯)
  return [心[0] + 焦 * x / f, 心[1] - 焦 * u / f, f]
}
const 混 = (a, b, t) => a.map((v, i) => v + (b[i] - v) * min(1, max(0, t)))
const 十六 = c => '#' + c.map(v => Math.round(min(255, max(0, v))).toString(16).padStart(2, '0')).join('')
let 种 = 11 // 每次画出来都一样
const 随 = () => (种 = (种 * 16807) % 2147483647) / 2147483647

// 井的半径是 1。阶梯每圈 40 级，外缘贴墙；越深越亮，由冷转暖。
const 圈 = 5, 每圈 = 40, 落 = 0.62, 外 = 1, 内 = 0.73, 厚 = 0.06, 底 = -圈 * 落, 始 = 2.2
const 阶 = [[0, [34, 46, 66]], [0.16, [48, 52, 68]], [0.36, [104, 70, 54]], [0.6, [204, 118, 52]], [0.85, [255, 190, 98]], [1, [255, 238, 196]]]
function 光色(y, 强) {
  const t = min(1, max(0, y / 底))
  let i = 1
  while (阶[i][0] < t) ++i
  const [甲, 乙] = [阶[i - 1], 阶[i]]
  return 混([5, 6, 11], 混(甲[1], 乙[1], (t - 甲[0]) / (乙[0] - 甲[0])), 强)
}

const 各面 = []
// 法：朝外的方向，背对相机的不要；近：同样远时让它后画。
function 面(点, 法, 色, 近 = 0) {
  const 中 = [0, 1, 2].map(k => 点.reduce((s, p) => s + p[k], 0) / 点.length)
  const 向 = 眼.map((v, k) => v - 中[k])
  if (向[0] * 法[0] + 向[1] * 法[1] + 向[2] * 法[2] <= 0) return
  const q = 点.map(投)
  if (q.some(p => p[2] < 0.2)) return
  各面.push({ 远: hypot(...向) - 近, q, 色: 十六(色) })
}
const P = (r, a, y) => [r * sin(a), y, r * cos(a)]
const 砖层 = 3
const 墙 = (a, b, 从, 到) => {
  for (let y1 = 从; y1 > 到 + 0.001; y1 -= 落 / 砖层) {
    const y2 = max(到, y1 - 落 / 砖层)
    面([P(外, a, y1), P(外, b, y1), P(外, b, y2), P(外, a, y2)], P(-1, (a + b) / 2, 0), 光色((y1 + y2) / 2, 0.3 + 0.16 * 随()))
  }
}
for (let i = 0; i < 圈 * 每圈; ++i) {
  const a = i / 每圈 * PI * 2 + 始, b = a + PI * 2 / 每圈, 级 = 落 / 每圈, y = -级 * i
  const 噪 = 0.86 + 0.28 * 随()
  if (i < 每圈) 墙(a, b, 0, y)
  墙(a, b, y, y - 落)
  面([P(内, a, y), P(内, b, y), P(外, b, y), P(外, a, y)], [0, 1, 0], 光色(y, (i % 2 ? 0.52 : 0.64) * 噪), 0.02)
  面([P(内, a, y - 厚), P(内, b, y - 厚), P(内, b, y), P(内, a, y)], P(-1, (a + b) / 2, 0), 光色(y - 0.55, 1.0 * 噪), 0.03)
  面([P(内, b, y), P(外, b, y), P(外, b, y - 级 * 2), P(内, b, y - 级 * 2)], [cos(b), 0, -sin(b)], 光色(y - 0.35, 0.9), 0.02)
}
各面.sort((甲, 乙) => 乙.远 - 甲.远)

// 只留下看得见的：在半尺寸的格子里按次序涂一遍编号。
const W = 宽 / 2, H = 高 / 2, 号 = new Int32Array(W * H).fill(-1)
各面.forEach(({ q }, n) => {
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
const 圆点 = (r, y, n = 72) => [...Array(n).keys()].map(i => 投(P(r, i / n * 2 * PI, y)))
const 井口 = 圆点(1, 0, 120)
const 在井里 = (x, y) => {
  let 里 = false
  for (let i = 0, j = 井口.length - 1; i < 井口.length; j = i++) {
    const a = 井口[i], b = 井口[j]
    if ((a[1] > y) !== (b[1] > y) && x < (b[0] - a[0]) * (y - a[1]) / (b[1] - a[1]) + a[0]) 里 = !里
  }
  return 里
}
const 见 = new Map()
for (let y = 0; y < H; ++y) for (let x = 0; x < W; ++x) {
  const n = 号[y * W + x]
  if (n >= 0 && 在井里(x * 2 + 1, y * 2 + 1)) 见.set(n, (见.get(n) ?? 0) + 1)
}
const 留 = 各面.filter((_, n) => 见.get(n) > 2)

// 井占的那一块画面
const 框 = [0, floor(min(...井口.map(p => p[1]))) - 2, 宽, ceil(max(...井口.map(p => p[1]))) + 2]
// 略微撑大，相邻的面之间才不漏光
const 撑 = q => {
  const x = q.reduce((s, p) => s + p[0], 0) / q.length, y = q.reduce((s, p) => s + p[1], 0) / q.length
  return q.map(p => { const l = hypot(p[0] - x, p[1] - y) || 1; return [p[0] + (p[0] - x) / l * 0.8, p[1] + (p[1] - y) / l * 0.8] })
}
const 写 = q => 'M' + q.map(p => `${+(p[0] - 框[0]).toFixed(1)} ${+(p[1] - 框[1]).toFixed(1)}`).join('L') + 'Z'
const 组 = []
for (const { q, 色 } of 留) {
  // 接连同色的并进一条路径。
  const 上 = 组.at(-1)
  if (上 && 上.色 === 色) 上.d += 写(撑(q)); else 组.push({ 色, d: 写(撑(q)) })
}
const [, 光y] = 投([0, 底, 0])
fs.writeFileSync('assets/精灵/开始/深井.svg', `<svg xmlns="http://www.w3.org/2000/svg" width="${宽}" height="${框[3] - 框[1]}"><defs>
<radialGradient id="a" gradientUnits="userSpaceOnUse" cx="540" cy="${(光y - 框[1] - 40).toFixed(0)}" r="230"><stop offset="0" stop-color="#fffaf0"/><stop offset="0.6" stop-color="#ffe9bf"/><stop offset="1" stop-color="#ffc877"/></radialGradient></defs>
<path d="${写(圆点(1, 底, 48))}" fill="url(#a)"/>
${组.map(g => `<path fill="${g.色}" d="${g.d}"/>`).join('\n')}
</svg>`)

// 井外的地砖，井口那一圈把井盖成圆的
let 石 = ''
const 写地 = q => 'M' + q.map(p => `${+p[0].toFixed(1)} ${+p[1].toFixed(1)}`).join('L') + 'Z'
for (const [r1, r2, n, 亮度] of [[1.0, 1.16, 40, 1], [1.17, 1.42, 34, 0.55], [1.43, 1.75, 30, 0.36], [1.76, 2.2, 28, 0.22], [2.21, 2.8, 26, 0.12]])
  for (let i = 0; i < n; ++i) {
    const 缝 = 0.008, a = i / n * 2 * PI + r1 + 缝, b = (i + 1) / n * 2 * PI + r1 - 缝, m = (a + b) / 2
    const q = [P(r1, a, 0), P(r1, m, 0), P(r1, b, 0), P(r2, b, 0), P(r2, m, 0), P(r2, a, 0)].map(投)
    if (q.some(p => p[2] < 0.25) || q.every(p => p[0] < 0) || q.every(p => p[0] > 宽) || q.every(p => p[1] < 0) || q.every(p => p[1] > 高)) continue
    const c = 混([9, 11, 17], 混([52, 60, 76], [96, 86, 84], r1 < 1.1 ? 0.6 : 0), 亮度 * (0.45 + 0.25 * 随() + 0.15 * (cos(m) + 1)) * 0.9)
    石 += `<path d="${写地(q)}" fill="${十六(c)}"/>\n`
  }
fs.writeFileSync('assets/精灵/开始/地砖.svg', `<svg xmlns="http://www.w3.org/2000/svg" width="${宽}" height="${高}">
<path fill-rule="evenodd" d="${写地(圆点(1.5, 0, 120))}${写地(井口)}" fill="#0a0d14"/>
${石}<path d="${写地(井口)}" fill="none" stroke="#d0935a" stroke-width="4" opacity="0.35"/></svg>`)
