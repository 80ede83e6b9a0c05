// @vitest-environment node
import { expect, it } from 'vitest'
import { importGraphOf, readImportGraph } from './importGraph'
import { brokenRules } from './importRules'

// The folder names are relative to the working directory, so the test must run from the project's
// root. A failure prints each broken rule as its own line.
it('all imports follow the rules in `importRules.ts`', { timeout: 60_000 }, () => {
  expect(brokenRules(readImportGraph('src', 'backend', 'shell'))).toEqual([])
})

// Each case pairs the expected finding with a small project in memory. In the third case no file
// imports itself in a circle, because the index of `a` imports nothing. Only the features form the
// cycle.
it.each<[string, Record<string, string>]>([
  [
    'src/core/a.ts imports from a higher layer: src/store/index.ts',
    { 'src/core/a.ts': "import '../store'", 'src/store/index.ts': '' },
  ],
  [
    "src/app/A.vue imports past a feature's index.ts: src/features/b/B.vue",
    {
      'src/app/A.vue': "<script setup>const B = () => import('@/features/b/B.vue')</script>",
      'src/features/b/B.vue': '<template />',
    },
  ],
  [
    'an import cycle: src/features/a → src/features/b → src/features/c → src/features/a',
    {
      'src/features/a/index.ts': '',
      'src/features/a/page.ts': "import { b } from '@/features/b'",
      'src/features/b/index.ts': "export { c as b } from '../c'",
      'src/features/c/index.ts': "import type { A } from '@/features/a'",
    },
  ],
  [
    'an import cycle: backend/a.ts → backend/b.ts → backend/a.ts',
    { 'backend/a.ts': "import './b.ts'", 'backend/b.ts': "import './a'" },
  ],
])('finds this fault: %s', (finding, sources) => {
  // The list must hold exactly one line, so a second finding also fails.
  expect(brokenRules(importGraphOf(sources))).toEqual([finding])
})
