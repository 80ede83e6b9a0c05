// @vitest-environment node
import { expect, it } from 'vitest'
import { linesOf } from './printedLines'

// In the second case, the inner list must not disturb the outer count, so "Walk" is 2. In the
// last, `&lt;` may be decoded only after tags are stripped.
it.each([
  ['Take <strike><b>20</b> mg</strike> <strong>10 mg</strong>', ['Take [crossed out: 20 mg] 10 mg']],
  ['<ol><li>Rise</li><ul><li><p>early</p></li></ul><li>Walk</li></ol>', ['1. Rise', '• early', '2. Walk']],
  ['<table><tr><td>1</td><td>2</td></tr><tr><td>3</td></tr></table>', ['1 | 2', '3']],
  ['Pulse &lt; 60<div>Rest</div>', ['Pulse < 60', 'Rest']],
])('turns %s into plain lines', (markup, lines) => {
  expect(linesOf(markup)).toEqual(lines)
})
