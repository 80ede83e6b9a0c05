/*
 * Checks how the design tokens reach components as style variables, and that the TypeScript tokens
 * agree with the style sheet, which is read as plain text.
 */
import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { createApp, watch } from 'vue'
import { scssVariables, type ScssVariables } from './scssVariables'
import { designTokens } from './tokens'

/**
 * Each call creates a new app, so a value set in one test can't reach another.
 */
const variables = (): ScssVariables => createApp({}).use(scssVariables).config.globalProperties.$scssVariables

it('gives measures and durations as numbers, and colours as text', () => {
  const { get } = variables()
  expect([
    get('breakpointSm'),
    get('burgerMenuPublicTransitionDuration'),
    get('pemixPrimary'),
    get('publicFooterBottomOffset'),
  ]).toEqual([767, 0.2, '#2e47b0', undefined])
})

it('lets a component watch a style variable before another component sets it', () => {
  const { getRef, set } = variables()
  const seen: unknown[] = []
  // With `sync`, the callback runs inside `set`. By default it would run later, after the
  // expectation.
  watch(getRef('publicFooterBottomOffset'), (offset) => seen.push(offset), { flush: 'sync' })
  set('publicFooterBottomOffset', 100)
  expect(seen).toEqual([100])
})

it('the design tokens have the same values in TypeScript and in the style sheets', () => {
  const styles = readFileSync('src/design-system/styles/quasar-variables.scss', 'utf8')
  for (const [name, value] of Object.entries(designTokens)) {
    // Quasar names each breakpoint after the range that it ends, so these are compared below.
    if (name.startsWith('breakpoint')) continue
    // Turns "spaceMdX" into "space-md-x" and "yellow400" into "yellow-400". The value ".2s" is
    // looked up as "0.2s".
    const variable = name.replace(/[A-Z]|\d+/g, (part) => `-${part.toLowerCase()}`)
    expect(styles).toContain(`$${variable}: ${value.replace(/^\./, '0.')};`)
  }
  // Skips the first breakpoint, 575px, because the sheet's list starts with the end of the
  // smallest range, 767px. The order of the tokens matters here.
  const [, ...ends] = Object.entries(designTokens)
    .filter(([name]) => name.startsWith('breakpoint'))
    .map(([, value]) => value)
  expect([...styles.matchAll(/\$breakpoint-\w+: (\w+);/g)].map(([, value]) => value)).toEqual(ends)
})
