// 三家店的门面：暮色里的一块，按店里的大小裁好。横、距顶是这块的正中在全城画上的位置。
import { readFileSync } from 'node:fs'

const 全城 = readFileSync(new URL('城镇/暮色.svg', import.meta.url), 'utf8').replaceAll('\n', '')
const 门面 = (名, 横, 距顶, 缩放, 高, 宽 = 968) => [名, 宽, 高, 全城.replace(/<svg[^>]*>/,
  `<svg xmlns="http://www.w3.org/2000/svg" width="${宽}" height="${高}" viewBox="${横 - 宽 / 缩放 / 2} ${距顶 - 高 / 缩放 / 2} ${宽 / 缩放} ${高 / 缩放}">`)]

export default [门面('商会', 684, 1025, 1.6, 520), 门面('贤者之塔', 690, 452, 1.5, 520), 门面('公会', 250, 900, 2, 420)]
