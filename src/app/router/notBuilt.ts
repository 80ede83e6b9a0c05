import { notBuiltScreen } from '@/features/notBuilt'

/**
 * The screens that are still to come; until then their routes show one plain page.
 * Whoever builds a screen names it in its route and takes it off this list.
 */
const screens = ['BlogHome', 'BlogPostList'] as const

export const notBuilt = Object.fromEntries(screens.map((name) => [name, notBuiltScreen])) as Record<
  (typeof screens)[number],
  typeof notBuiltScreen
>
