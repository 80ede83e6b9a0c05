import type { Page } from '@playwright/test'
import type { App } from 'vue'
import { samples } from './samples'

export type AppRoot = HTMLElement & { __vue_app__?: App }

/** Returns the paths of all routes in the page's router, in alphabetical order. */
export async function routesOf(page: Page): Promise<string[]> {
  const paths = await page.waitForFunction(() =>
    document
      .querySelector<AppRoot>('#app')
      ?.__vue_app__?.config.globalProperties.$router.getRoutes()
      .map(({ path }) => path),
  )
  return [...new Set(await paths.jsonValue())].sort()
}

/** Returns the addresses to test for a route: one with all its parameters, and one without the optional ones. */
export function addressesOf(route: string): string[] {
  const path = route.replace(/\(.*?\)/g, '')
  const shortest = path.replace(/\/:\w+[?*]/g, '') || '/'
  return [...new Set([shortest, path.replace(/[?*+]/g, '')])].map(fillIn)
}

/** A parameter without a sample stays as it is. */
const fillIn = (path: string) =>
  path.replace(
    /:\w+/g,
    (parameter, place: number) => sampleFor(path.slice(0, place) + parameter) ?? parameter,
  )

function sampleFor(pathToParameter: string): string | undefined {
  const [key] = Object.keys(samples)
    .filter((ending) => pathToParameter.endsWith(ending))
    .sort((one, other) => other.length - one.length)
  return key && encodeURI(samples[key]!).replaceAll(':', '%3A')
}
