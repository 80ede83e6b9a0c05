/*
 * Builds the records for signing in, signing up and recovering a password. Both sign-up records
 * open the same form and differ in `isSpec`. The form receives `welcome` as a prop, and calling it
 * loads a page whose `ref` keeps the two kinds of sign-up apart.
 */
import type { RouteRecordRaw } from 'vue-router'
import { loadPage } from '@/core/navigation/navigation'
import { accountScreens, LoginForm } from '@/features/accounts'
import { titled } from './titled'

/** The sign-in and sign-up pages. Their parent route adds the language, as in "/en/login". */
export function authRoutes(): RouteRecordRaw[] {
  // Spreading this into two records copies only the reference to `meta`, so the title's getter
  // stays live in both.
  const login = { component: LoginForm, meta: titled('pageTitles.login') }

  // The website filters out `loginFallback` by name, because its own empty path is the home page.
  return [
    { path: '', name: 'loginFallback', ...login },
    { path: 'login', name: 'login', ...login },
    {
      path: 'signup',
      name: 'signup',
      component: accountScreens.SignUpForm,
      props: { isSpec: false, callback: welcome },
      meta: titled('pageTitles.signup'),
    },
    {
      path: 'signup-specialist',
      name: 'signup-specialist',
      component: accountScreens.SignUpForm,
      props: { isSpec: true, callback: welcome },
      meta: titled('pageTitles.signupSpecialist'),
    },
    {
      path: 'recover',
      name: 'recover',
      component: accountScreens.RecoverForm,
      meta: titled('pageTitles.recoverPassword'),
    },
    {
      path: 'reset',
      name: 'reset',
      component: accountScreens.ResetForm,
      meta: titled('pageTitles.resetPassword'),
    },
  ]
}

/** After the sign-up, everybody starts in the clients' area, even specialists. */
const welcome = (isSpecialist: boolean) =>
  loadPage(`/customer?ref=${isSpecialist ? 'new_specialist_signup' : 'new_signup'}`)
