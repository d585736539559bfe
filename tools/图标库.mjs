// 图标包的读取与按名查找。
import { readFileSync } from 'node:fs'

const 文件 = new URL('../.cache/node_modules/@iconify-json/game-icons/icons.json', import.meta.url)
const { icons } = JSON.parse(readFileSync(文件, 'utf8'))

export const 全部图标 = Object.keys(icons)
export const 图标轮廓 = 名 => icons[名]?.body.match(/ d="([^"]+)"/)[1]

// 名字最像的几个：先比共有的词，再比两字母片段。
export function 相近图标(名, 个数 = 5) {
  const 片段 = 文 => new Set([...文.split('-'), ...Array.from(文, (_, 位) => 文.slice(位, 位 + 2))])
  const 原 = 片段(名)
  const 分 = 候选 => {
    const 它 = 片段(候选)
    return [...原].filter(项 => 它.has(项)).reduce((和, 项) => 和 + 项.length, 0) / (原.size + 它.size)
  }
  return 全部图标.map(候选 => [分(候选), 候选]).sort((甲, 乙) => 乙[0] - 甲[0]).slice(0, 个数).map(([, 候选]) => 候选)
}
