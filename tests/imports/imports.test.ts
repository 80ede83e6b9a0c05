// @vitest-environment node
import { expect, it } from 'vitest'
import { importGraphOf, readImportGraph } from './importGraph'
import { brokenRules } from './importRules'

it('the imports keep the rules of the house', { timeout: 60_000 }, () => {
  expect(brokenRules(readImportGraph('src', 'backend', 'shell'))).toEqual([])
})

it.each<[string, Record<string, string>]>([
  [
    'src/core/a.ts reaches up to src/store/index.ts',
    { 'src/core/a.ts': "import '../store'", 'src/store/index.ts': '' },
  ],
  [
    'src/app/A.vue reaches past the index.ts to src/features/b/B.vue',
    {
      'src/app/A.vue': "<script setup>const B = () => import('@/features/b/B.vue')</script>",
      'src/features/b/B.vue': '<template />',
    },
  ],
  [
    'a circle: src/features/a → src/features/b → src/features/c → src/features/a',
    {
      'src/features/a/index.ts': '',
      'src/features/a/page.ts': "import { b } from '@/features/b'",
      'src/features/b/index.ts': "export { c as b } from '../c'",
      'src/features/c/index.ts': "import type { A } from '@/features/a'",
    },
  ],
  [
    'a circle: backend/a.ts → backend/b.ts → backend/a.ts',
    { 'backend/a.ts': "import './b.ts'", 'backend/b.ts': "import './a'" },
  ],
])('it is found that %s', (finding, sources) => {
  expect(brokenRules(importGraphOf(sources))).toEqual([finding])
})
