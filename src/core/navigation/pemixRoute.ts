import { inject, type App } from 'vue'
import type { LocationQueryRaw, RouteParamsRawGeneric, Router } from 'vue-router'
import { buildKind, isMobileApp, isWebsite } from '@/core/build'
import { goToWebsite, loadPage, openWindow } from './navigation'
import { cleanPath } from './cleanUrl'
import { areaAt } from './page'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import { getI18n } from '@/core/sharedInstances'

export interface NavigationRequest {
  /** The route's name. In the specialists' area, the route with the prefix "prov-" is opened instead. */
  name?: string
  params?: RouteParamsRawGeneric
  query?: LocationQueryRaw
  /**
   * The site to which the target belongs. If the current page belongs to another site, the target is loaded as a new
   * page.
   */
  location?: 'mobile' | 'website' | 'company' | 'app'
  /** The target's path. It is used if the target has no route name, or belongs to another site. */
  toPath?: string
  fullPath?: string
  /** Opens a target on another site in a new window. Targets on the current site ignore this. */
  newPage?: boolean
}

export type PemixRoute = (request: NavigationRequest) => void

declare module 'vue' {
  interface ComponentCustomProperties {
    $pemixRoute: PemixRoute
  }
}

/** Vue plugin for `$pemixRoute`, which opens a named route or a path, even if it belongs to another of our sites. */
export const pemixRoute = {
  install(app: App, injectKey = 'pemixRoute') {
    const service: PemixRoute = (request) => void navigate(app.config.globalProperties.$router, request)
    app.config.globalProperties.$pemixRoute = service
    app.provide(injectKey, service)
  },
}

export function usePemixRoute(key = 'pemixRoute'): PemixRoute {
  const service = inject<PemixRoute>(key)
  if (!service) throw new Error('It might that you forgot to apply app.use(pemixRoute)')
  return service
}

async function navigate(router: Router, request: NavigationRequest): Promise<void> {
  if (request.location && request.location !== locationOfPage()) return loadOutside(request)

  const current = router.currentRoute.value
  const name = request.name && nameInOwnArea(request.name)
  if (name && name === current.name && request.params === current.params && request.query === current.query) {
    return console.log('Stopped navigation duplicate')
  }
  try {
    if (name)
      await router.push({
        name,
        params: { ...defaultParams(router, name), ...request.params },
        query: request.query,
      })
    else await router.push(cleanPath(request.toPath ?? '/'))
  } catch (error) {
    console.error(error)
  }
}

/**
 * Returns the kind of site that is open. The website's signed-in areas and the partners' sites count as "company", so
 * that links from there to public pages load a new page.
 */
const locationOfPage = () => (isWebsite && (areaAt() || getCurrentCompany().name) ? 'company' : buildKind)

function loadOutside({ location, toPath, fullPath, newPage }: NavigationRequest): void {
  const path = (toPath ?? fullPath ?? '').replace(/^\/*/, '/')
  if (isMobileApp && location === 'website') goToWebsite(path)
  else if (newPage) openWindow(path)
  else loadPage(path)
}

/** In the specialists' area, route names begin with "prov-". The clients' "invoices" is "prov-invoices" there. */
export const nameInOwnArea = (name: string) =>
  areaAt() === 'provider' && !name.includes('prov-') ? `prov-${name}` : name

/** Default values for the parameters `:company` and `:lang`, for routes that have them in their path. */
function defaultParams(router: Router, name: string): RouteParamsRawGeneric {
  const path = router.getRoutes().find((route) => route.name === name)?.path ?? ''
  return {
    ...(path.includes(':company') && { company: getCurrentCompany().name || 'pemix' }),
    ...(path.includes(':lang') && { lang: getI18n().locale.value }),
  }
}

/** Opens a specialist's public profile. The phone app has only one window, so it ignores `newWindow`. */
export function openSpecialistProfile(goTo: PemixRoute, slug: string, hash = '', newWindow = false): void {
  if (newWindow && !isMobileApp) openWindow(`/a/${encodeURIComponent(slug)}${hash}`)
  else goTo({ name: 'specProfile', params: { pemixUrl: slug } })
}
