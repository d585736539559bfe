// 列出名字含有全部所给词的图标，没有时列出相近的；-o 另把它们画成样张。
import { execFileSync } from 'node:child_process'
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { parseArgs } from 'node:util'
import { 全部图标, 相近图标 } from './图标库.mjs'

const { values: { o: 样张 }, positionals: 词 } = parseArgs({ options: { o: { type: 'string', short: 'o' } }, allowPositionals: true })
const 合乎 = 全部图标.filter(名 => 词.every(项 => 名.includes(项)))
const 找到 = 合乎.length ? 合乎 : 相近图标(词.join('-'), 20)
console.log(找到.join('\n'))

if (样张) {
  const 根 = fileURLToPath(new URL('..', import.meta.url)), 临时 = mkdtempSync(join(tmpdir(), '图标-'))
  const 记录 = Object.fromEntries(找到.map(名 => [名, { 图标: 名 }]))
  writeFileSync(join(临时, '图标.json'), JSON.stringify(记录))
  execFileSync('node', [join(根, 'tools/打包图片.mjs'), 临时, join(临时, '包.tsv')], { stdio: 'inherit' })
  execFileSync(join(根, 'scripts/构建'), ['test', 'contact_sheet'], { stdio: 'ignore' })
  execFileSync(join(根, 'build/test/看图'), [join(临时, '包.tsv'), '精灵/', 样张], { stdio: 'inherit' })
  rmSync(临时, { recursive: true })
}
