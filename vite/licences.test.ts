/*
 * Runs the plugin's `generateBundle` handler on a made-up bundle, but reads the licences of the
 * packages really installed in `node_modules`.
 */
import { expect, it, vi } from 'vitest'
import { licences } from './licences'

it('lists the licences of all packages in a build, for scripts and for fonts', () => {
  const emitFile = vi.fn()
  const { handler } = licences('quasar').generateBundle as unknown as {
    handler: (...given: unknown[]) => void
  }
  // Only the first slash is replaced, which puts the project's folder after `\0`. `/src/main.ts`
  // belongs to no package and must add nothing.
  const scripts = ['\0/node_modules/vue/index.js?x', '/src/main.ts'].map((id) =>
    id.replace('/', `${process.cwd()}/`),
  )
  handler.call({ emitFile }, undefined, {
    a: { type: 'chunk', moduleIds: scripts },
    b: { type: 'asset', originalFileNames: ['node_modules/@fontsource/poppins/files/a.woff2'] },
  })
  const { source } = emitFile.mock.lastCall![0]
  expect(source.match(/^\S+(?= \d+\.\d+\.\d+ \()/gm)).toEqual(['@fontsource/poppins', 'quasar', 'vue'])
  expect(source).toContain('SIL OPEN FONT LICENSE')
})
