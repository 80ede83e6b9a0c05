/*
 * Checks how a page's host and the settings lead to an environment and its addresses. Most cases
 * pass through `resolve` with a full set of addresses. The later ones empty the production
 * addresses, so that the app falls back to the page's own origin. `resolveConfig` gets both inputs
 * as arguments, so no case depends on the host that runs the tests.
 */
import { describe, expect, it } from 'vitest'
import { resolveConfig } from './config'
import { settings, type Settings } from './settings'

const addresses = (domain: string) => ({
  app: `https://my.${domain}`,
  website: `https://${domain}`,
  websockets: `ws.${domain}`,
  uploads: `https://uploads.${domain}`,
})

const deployed: Settings = {
  ...settings,
  addresses: {
    production: addresses('orvia.example'),
    staging: addresses('staging.example'),
    test: addresses('test.example'),
    development: addresses('dev.example'),
    development2: addresses('dev2.example'),
  },
  hostMarkers: {
    staging: ['my.staging.example', 'my.oldstaging.example'],
    test: ['my.test.example'],
    development: ['my.dev.example'],
    development2: ['my.dev2.example'],
  },
  reviewDomainSuffix: '.review.example',
  captchaKey: 'live key',
  captchaTestKey: 'test key',
}

const resolve = (host: string, environment = '') =>
  resolveConfig({ protocol: 'https://', host }, { ...deployed, environment })

describe('the configuration', () => {
  // Environments are tried in a fixed order, and a host marker or the build setting is enough for
  // a match. So the `oldstaging` host is staging although the build says `test`, because staging
  // is tried first. The port is cut off before the review suffix is compared. A leading `my.` is
  // removed, but `fix-7.` stays, since only a first label made purely of lowercase letters is
  // dropped, and `app.` is exempt from that.
  it.each([
    // page host, build setting, environment, app address
    ['localhost', '', 'production', 'https://my.orvia.example'],
    ['localhost', 'development2', 'development2', 'https://my.dev2.example'],
    ['localhost', 'development', 'development', 'https://my.dev.example'],
    ['partner.my.oldstaging.example', 'test', 'staging', 'https://my.staging.example'],
    ['my.fix-7.review.example', '', 'azDev', 'https://my.fix-7.review.example'],
    ['fix-7.review.example', '', 'azDev', 'https://my.fix-7.review.example'],
    ['app.one.review.example', '', 'azDev', 'https://my.app.one.review.example'],
    ['my.staging-2.review.example:8080', '', 'azStaging', 'https://my.staging-2.review.example'],
  ])('for a page on %s, built for "%s", uses the environment %s', (host, setting, environment, app) => {
    const config = resolve(host, setting)
    expect([config.APP_ENV, config.APP_BASE_PATH]).toEqual([environment, app])
    // Every environment but production gets the test key, review hosts included.
    expect(config.RECAPTCHA_SITE_KEY).toBe(environment === 'production' ? 'live key' : 'test key')
  })

  it('gives a review host its own URLs for the app, the website, uploads and the WebSocket', () => {
    expect(resolve('my.fix-7.review.example')).toMatchObject({
      APP_BASE_DOMAIN: 'my.fix-7.review.example',
      WEBSITE_BASE_PATH: 'https://fix-7.review.example',
      UPLOADS_BASE_DOMAIN: 'https://uploads.fix-7.review.example',
      WSOCK_SCHEME: 'wss://',
      WSOCK_PATH: 'ws.fix-7.review.example/rest/wsock',
    })
  })

  // Empty strings count as unset. Only production is emptied, as that is the environment of a host
  // that matches no marker when the build names none.
  const bare = { app: '', website: '', websockets: '', uploads: '' }
  const unset: Settings = { ...deployed, addresses: { ...deployed.addresses, production: bare } }

  it("uses the page's own origin if no addresses are set", () => {
    // The port stays in these addresses; it is removed only for choosing the environment.
    expect(resolveConfig({ protocol: 'http://', host: 'localhost:8080' }, unset)).toMatchObject({
      APP_BASE_PATH: 'http://localhost:8080',
      UPLOADS_BASE_DOMAIN: 'http://localhost:8080',
      WSOCK_SCHEME: 'ws://',
      WSOCK_PATH: 'localhost:8080/rest/wsock',
    })
  })

  // Everything before `localhost` is replaced by `pemix.`, so `norvela.pemix.localhost:8080`
  // doesn't end up with the prefix twice. An IP address has no `localhost` to replace and stays as
  // it is.
  it.each([
    ['localhost:8080', 'http://pemix.localhost:8080'],
    ['pemix.localhost:8080', 'http://pemix.localhost:8080'],
    ['norvela.pemix.localhost:8080', 'http://pemix.localhost:8080'],
    ['norvela.localhost', 'http://pemix.localhost'],
    ['192.168.0.7:8080', 'http://192.168.0.7:8080'],
  ])('leads from a local page on %s to the main website at %s', (host, website) => {
    expect(resolveConfig({ protocol: 'http://', host }, unset).WEBSITE_BASE_PATH).toBe(website)
  })
})
