import type { RouteRecordRaw } from 'vue-router'
import { loadPage } from '@/core/navigation'
import type { Translator } from '@/core/sharedInstances'
import LoginPage from '@/features/accounts/LoginPage.vue'
import { notBuilt } from './notBuilt'

/** The pages below the locale, for those who aren't signed in. */
export function authRoutes({ t }: Translator): RouteRecordRaw[] {
  const titled = (key: string) => ({ pageTitle: t(key) })
  const login = { component: LoginPage, meta: titled('pageTitles.login') }

  return [
    { path: '', name: 'loginFallback', ...login },
    { path: 'login', name: 'login', ...login },
    {
      path: 'signup',
      name: 'signup',
      component: notBuilt.SignUpPage,
      props: { isSpec: false, callback: welcome },
      meta: titled('pageTitles.signup'),
    },
    {
      path: 'signup-specialist',
      name: 'signup-specialist',
      component: notBuilt.SignUpPage,
      props: { isSpec: true, callback: welcome },
      meta: titled('pageTitles.signupSpecialist'),
    },
    {
      path: 'recover',
      name: 'recover',
      component: notBuilt.RecoveryPage,
      meta: titled('pageTitles.recoverPassword'),
    },
    {
      path: 'reset',
      name: 'reset',
      component: notBuilt.NewPasswordPage,
      meta: titled('pageTitles.resetPassword'),
    },
  ]
}

/** A new account begins in the client area, for specialists too. */
const welcome = (isSpecialist: boolean) =>
  loadPage(`/customer?ref=${isSpecialist ? 'new_specialist_signup' : 'new_signup'}`)
