import { lazyPart } from '@/design-system/lazyPart'

/** Loaded on demand, since only visitors need the forms to sign up and log in. */
export const AccountStep = lazyPart(() => import('./AccountStep.vue'))
