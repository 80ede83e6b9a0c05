import { pageHost, pageProtocol } from './navigation/page'
import { settings, type Settings } from './settings'

export type EnvironmentName =
  'production' | 'development' | 'development2' | 'staging' | 'test' | 'azDev' | 'azStaging'

interface Addresses {
  app: string
  website: string
  /** A host without its scheme. */
  websockets: string
  uploads: string
}

/** The path prefixes of the back end's services, such as "/rest/v2" in "/rest/v2/user/details". */
const MODULE_PATHS = {
  ROOT: '',
  PEMIX: '/rest',
  PEMIX_V2: '/rest/v2',
  PEMIX_PUBLIC: '/rest/public/call',
  PEMIX_PUBLIC_V2: '/rest/v2/public',
  AUTH: '/Auth',
  SOCIAL_LOGIN: '/api',
  SOCIAL_LOGIN_V2: '/api/v2',
  PRODUCTS_ASSETS: '/rest/pemix-products',
  PRODUCTS: '/rest/pemix-products/v1',
  PRODUCTS_ADMIN: '/rest/pemix-products/admin/v1',
  BLOG: '/api/v1/posts',
  ASSESSMENTS: '/api/assessment',
  ENGAGEMENT: '/api/engagement/v1',
  ENGAGEMENT_ASSETS: '/api/engagement/v1/public-assets',
  CUSTOMER_COMPANY: '/api/customer-company/v1',
  CUSTOMER_COMPANY_ADMIN: '/api/customer-company',
  MEDICAL_SERVICE: '/api/medical-service',
  SYMPTOM_CHECKER: '/api/symptomChecker-service',
  HELPSTORE: '/api/helpstore/v1',
  NPS: '/api/nps/v1',
  B2B_CHANNEL: '/api/v1/b2bchannel',
  PUBLIC_ASSETS: '/public-assets',
  E_INVOICE: '/api/e-factura/v1',
  E_INVOICE_INFO: '/api/e-factura/v2/invoice/info',
} as const

const constants = {
  /** The back end's business errors: possible values of `errorCode` in the reply to a failed request. */
  errorCodes: {
    RESCHEDULE_WITH_CONFLICTS: -15,
    USER_NOT_FOUND: -16,
    BILLING_METHOD_NOT_SET: -12,
    BILLING_DETAILS_NOT_SET: -13,
    USER_NOT_ACTIVATED: -17,
    OVERLAPPING_APPOIINTMENTS: -6837,
    BAD_INPUT_ERROR_CODE: -2434,
    UNFINISHED_PAYMENT_PROCESS: -877,
    PRODUCTS_CURRENCY_ERROR: -723,
  },
  infoStrings: { NO_TWO_FACTOR_AUTHENTICATION: 'NO_TWO_FACTOR_AUTHENTICATION' },
  /** `maxSize` is in bytes, the others are in pixels. */
  uploadPhotoConsts: { maxSize: 5242880, cropWidth: 160, cropHeight: 168, minWidth: 172 },
} as const

const withoutScheme = (address: string) => address.split('://')[1] ?? ''

/** Returns the first environment that matches the host name or the setting `VITE_ENVIRONMENT`, or else production. */
function chooseEnvironment(hostName: string, given: Settings): EnvironmentName {
  for (const name of ['staging', 'test', 'development', 'development2'] as const) {
    const marked = given.hostMarkers[name].some((marker) => hostName.includes(marker))
    if (marked || given.environment === name) return name
  }
  if (given.reviewDomainSuffix && hostName.endsWith(given.reviewDomainSuffix)) {
    return reviewBase(hostName).includes('staging') ? 'azStaging' : 'azDev'
  }
  return 'production'
}

/** Changes "my.fix-7.review.example" to "fix-7.review.example". A host that starts with "app." stays as it is. */
const reviewBase = (hostName: string) =>
  hostName.startsWith('app.') ? hostName : hostName.replace(/^[a-z]+\./, '')

function addressesOf(environment: EnvironmentName, hostName: string, given: Settings): Addresses {
  if (environment !== 'azDev' && environment !== 'azStaging') return given.addresses[environment]
  const base = reviewBase(hostName)
  return {
    app: `https://my.${base}`,
    website: `https://${base}`,
    websockets: `ws.${base}`,
    uploads: `https://uploads.${base}`,
  }
}

/** Changes the local server's URL to the website's, such as "http://localhost" to "http://pemix.localhost". */
const localWebsite = (origin: string) => origin.replace(/:\/\/(.+\.)?localhost(?=:|$)/, '://pemix.localhost')

/** `page` holds the scheme ("https://") and the host of the page in which the app runs. */
export function resolveConfig(page: { protocol: string; host: string }, given: Settings) {
  const hostName = page.host.replace(/:\d+$/, '')
  const environment = chooseEnvironment(hostName, given)
  const addresses = addressesOf(environment, hostName, given)

  // If the settings contain no addresses, everything comes from the local server, which also serves this page.
  const app = addresses.app || page.protocol + page.host
  const website = addresses.website || (addresses.app ? app : localWebsite(app))
  const uploads = addresses.uploads || app
  const websockets = addresses.websockets || withoutScheme(app)

  return {
    APP_ENV: environment,
    APP_BASE_PATH: app,
    APP_BASE_DOMAIN: withoutScheme(app),
    WEBSITE_BASE_PATH: website,
    WEBSITE_BASE_DOMAIN: withoutScheme(website),
    /** Despite its name, this is a full URL with its scheme. */
    UPLOADS_BASE_DOMAIN: uploads,
    /** A WebSocket's URL is `WSOCK_SCHEME` + `WSOCK_PATH` + the socket's own path. */
    WSOCK_SCHEME: app.startsWith('http://') ? 'ws://' : 'wss://',
    WSOCK_PATH: `${websockets}/rest/wsock`,
    PROTOCOL: page.protocol,
    MODULE_PATHS,
    SPA_PATHS: () => ({
      provider: { store: '/provider/store', profileSettings: '/provider/profile-settings' },
    }),
    MOBILE_APPS_URLS: { ANDROID: given.androidStorePage, IOS: given.iosStorePage },
    RECAPTCHA_SITE_KEY: environment === 'production' ? given.captchaKey : given.captchaTestKey,
    constants,
  } as const
}

export type Config = Readonly<ReturnType<typeof resolveConfig>>

const configOfPage = (): Config => resolveConfig({ protocol: pageProtocol(), host: pageHost() }, settings)

/**
 * The website's server renders pages for several hosts. So on the server, each access to `config` uses the host of the
 * current request.
 */
export const config: Config = import.meta.env.SSR
  ? new Proxy({} as Config, { get: (_, name) => Reflect.get(configOfPage(), name) })
  : configOfPage()
