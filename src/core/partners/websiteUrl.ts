import { config } from '../config'
import { getI18n } from '../sharedInstances'

export function companyWebsiteUrl(code: string): string {
  const base = config.WEBSITE_BASE_PATH
  if (!base) return ''
  // "pemix" isn't a partner but the platform itself. Its URL leads to the shop on the main website.
  return code === 'pemix'
    ? `${base}/${getI18n().locale.value}/help-store`
    : base.replace('://', `://${code}.`)
}
