#!/usr/bin/env node
// 把 assets/精灵/ 下的记录与手绘 SVG 汇成游戏启动时读入的一份文件。
// 用法：打包图片.mjs 精灵目录 输出文件
//
// 记录文件：{ "名字": { "图标": "dragon-head", "颜色": "#ffcc66", … }, … }；"*" 一条是全文件的默认值。
// 输出每行一张：路径、宽、高、九宫（左 下 右 上）、SVG，以制表符分开，按路径排列。
import { readFileSync, readdirSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { 画图样, 留白 } from './图样.mjs'
import { 图标轮廓, 相近图标 } from './图标库.mjs'

const 默认 = {
  图标: '', 颜色: '#d9cdb4', 底: '无', 底色: '#23262e', 框: '#8a7a55', 尺寸: [256, 256], 转: 0, 镜像: false, 成对: false,
  杆: 0, 九宫: [0, 0, 0, 0],
}
const 是颜色 = 值 => /^#[0-9a-f]{6}$/i.test(值)
const 是数组 = (值, 个数, 合格) => Array.isArray(值) && 值.length === 个数 && 值.every(合格)
const 合格 = {
  图标: 值 => !值 || 图标轮廓(值),
  颜色: 值 => 是颜色(值) || 是数组(值, 2, 是颜色),
  底: 值 => 值 in 留白,
  底色: 是颜色,
  框: 是颜色,
  尺寸: 值 => 是数组(值, 2, 边 => 边 >= 8 && 边 <= 4096),
  转: Number.isFinite,
  镜像: 值 => typeof 值 === 'boolean',
  成对: 值 => typeof 值 === 'boolean',
  杆: 值 => 值 >= 0 && 值 < 1,
  九宫: 值 => 是数组(值, 4, 边 => 边 >= 0),
}

const [目录, 输出] = process.argv.slice(2)
const 图片 = new Map(), 问题 = []

function 收下(路径, 出处, 一行) {
  if (图片.has(路径)) 问题.push(`${出处}：${路径} 已经有一张`)
  图片.set(路径, 一行)
}

function 读记录(文件, 路径) {
  const 文本 = readFileSync(文件, 'utf8')
  let 全部
  try {
    全部 = JSON.parse(文本)
  } catch (错) {
    return 问题.push(`${文件}：${错.message}`)
  }
  // 解析器会默默丢掉重复的键。
  const 键 = Array.from(文本.matchAll(/"([^"]+)"\s*:\s*\{/g), 合 => 合[1])
  for (const 重 of 键.filter((名, 位) => 键.indexOf(名) !== 位)) 问题.push(`${文件}：「${重}」写了两次`)

  const { '*': { 各档 = {}, ...共用 } = {}, ...各条 } = 全部
  const 各张 = Object.entries(各条).flatMap(([名, 一条]) =>
    [[名, 一条], ...Object.entries(各档).map(([档, 改动]) => [`${名}/${档}`, { ...一条, ...改动 }])])
  for (const [名, 一条] of 各张) {
    const 记录 = { ...默认, ...共用, ...一条 }
    const 坏 = Object.keys(记录).filter(栏 => !合格[栏]?.(记录[栏]))
    for (const 栏 of 坏) {
      const 提示 = 栏 === '图标' ? `没有图标 ${记录.图标}，相近的有 ${相近图标(记录.图标).join('、')}`
        : 栏 in 合格 ? `「${栏}」不能是 ${JSON.stringify(记录[栏])}` : `没有「${栏}」这一栏`
      问题.push(`${文件}：「${名}」${提示}`)
    }
    if (!坏.length) 收下(`${路径}/${名}`, 文件, [...记录.尺寸, 记录.九宫.join(' '), 画图样(记录, 图标轮廓(记录.图标))])
  }
}

// 手绘图的九宫写在根元素上：<svg width="96" height="96" data-slice="24 24 24 24">
function 读手绘(文件, 路径) {
  const 图样 = readFileSync(文件, 'utf8').replace(/<!--.*?-->/gs, '').replace(/\s+/g, ' ').trim()
  const 根 = 图样.match(/<svg[^>]*>/)?.[0] ?? ''
  const 属性 = 名 => 根.match(new RegExp(` ${名}="([^"]*)"`))?.[1]
  const 宽 = parseFloat(属性('width')), 高 = parseFloat(属性('height'))
  if (!(宽 > 0 && 高 > 0)) return 问题.push(`${文件}：<svg> 要写明 width 与 height`)
  收下(路径, 文件, [宽, 高, 属性('data-slice') ?? '0 0 0 0', 图样])
}

// 用脚本画的一批图：默认导出依次给出 [名字, 宽, 高, 图样]。
async function 读脚本(文件, 路径) {
  const { default: 各张 } = await import(pathToFileURL(文件))
  for (const [名, 宽, 高, 图样] of 各张) 收下(`${路径}/${名}`, 文件, [宽, 高, '0 0 0 0', 图样])
}

for (const 相对 of readdirSync(目录, { recursive: true }).sort()) {
  const [, 干, 类] = 相对.match(/^(.*)\.(json|svg|mjs)$/) ?? []
  if (类 === 'json') 读记录(join(目录, 相对), `精灵/${干}`)
  if (类 === 'svg') 读手绘(join(目录, 相对), `精灵/${干}`)
  if (类 === 'mjs') await 读脚本(join(目录, 相对), `精灵/${干}`)
}
if (问题.length) {
  console.error(问题.join('\n'))
  process.exit(1)
}
const 次序 = [...图片].sort(([甲], [乙]) => Buffer.compare(Buffer.from(甲), Buffer.from(乙)))
writeFileSync(输出 + '.新', 次序.map(([路径, 一行]) => [路径, ...一行].join('\t') + '\n').join(''))
renameSync(输出 + '.新', 输出) // 正开着的游戏还看着旧的那份
