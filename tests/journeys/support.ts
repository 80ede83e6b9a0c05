import { test as base } from '@playwright/test'
import { preview } from 'vite'

/** Each worker has a server of its own, so that journeys side by side don't share a back end. */
export const test = base.extend<object, { origin: string }>({
  origin: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, use) => {
      const server = await preview({ logLevel: 'error', preview: { port: 0 } })
      await use(server.resolvedUrls!.local[0]!.replace(/\/$/, ''))
      await server.close()
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ origin }, use) => use(origin),
})

export { expect } from '@playwright/test'
