// 画出标题画面的两张图（深井、地砖）：从井口斜着往下看的螺旋阶梯。在仓库根目录运行：node tools/画深井.mjs
import fs from 'fs'
import { 立体, 挖井, 井底, 圆上, 写路, 混, 十六, 在里面 } from './立体.mjs'
const { PI, min, max, floor, ceil, cos } = Math

// 深渊景色.cpp 里让人走在阶梯上的那几个数与这台相机相同。
const 景 = new 立体({ 宽: 1080, 高: 2250, 眼: [0, 2.5, -1.42], 俯: 1.1, 焦: 1560, 心: [540, 1330], 种: 11 })
挖井(景)
const 井口 = 景.圆(1, 0, 120)
// 井占的那一块画面
const 上 = floor(min(...井口.map(p => p[1]))) - 2, 下 = ceil(max(...井口.map(p => p[1]))) + 2
const 墙与阶 = 景.写出([0, 上], (x, y) => 在里面(井口, x, y))
const [, 光y] = 景.投([0, 井底, 0])
fs.writeFileSync('assets/精灵/开始/深井.svg', `<svg xmlns="http://www.w3.org/2000/svg" width="${景.宽}" height="${下 - 上}"><defs>
<radialGradient id="a" gradientUnits="userSpaceOnUse" cx="540" cy="${(光y - 上 - 40).toFixed(0)}" r="230"><stop offset="0" stop-color="#fffaf0"/><stop offset="0.6" stop-color="#ffe9bf"/><stop offset="1" stop-color="#ffc877"/></radialGradient></defs>
<path d="${写路(景.圆(1, 井底, 48), [0, 上])}" fill="url(#a)"/>
${墙与阶}
</svg>`)

// 井外的地砖，井口那一圈把井盖成圆的
let 石 = ''
for (const [r1, r2, n, 亮度] of [[1.0, 1.16, 40, 1], [1.17, 1.42, 34, 0.55], [1.43, 1.75, 30, 0.36], [1.76, 2.2, 28, 0.22], [2.21, 2.8, 26, 0.12]])
  for (let i = 0; i < n; ++i) {
    const 缝 = 0.008, a = i / n * 2 * PI + r1 + 缝, b = (i + 1) / n * 2 * PI + r1 - 缝, m = (a + b) / 2
    const q = [圆上(r1, a, 0), 圆上(r1, m, 0), 圆上(r1, b, 0), 圆上(r2, b, 0), 圆上(r2, m, 0), 圆上(r2, a, 0)].map(景.投)
    if (q.some(p => p[2] < 0.25) || q.every(p => p[0] < 0) || q.every(p => p[0] > 景.宽) || q.every(p => p[1] < 0) || q.every(p => p[1] > 景.高)) continue
    const c = 混([9, 11, 17], 混([52, 60, 76], [96, 86, 84], r1 < 1.1 ? 0.6 : 0), 亮度 * (0.45 + 0.25 * 景.随() + 0.15 * (cos(m) + 1)) * 0.9)
    石 += `<path d="${写路(q)}" fill="${十六(c)}"/>\n`
  }
fs.writeFileSync('assets/精灵/开始/地砖.svg', `<svg xmlns="http://www.w3.org/2000/svg" width="${景.宽}" height="${景.高}">
<path fill-rule="evenodd" d="${写路(景.圆(1.5, 0, 120))}${写路(井口)}" fill="#0a0d14"/>
${石}<path d="${写路(井口)}" fill="none" stroke="#d0935a" stroke-width="4" opacity="0.35"/></svg>`)
