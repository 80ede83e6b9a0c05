import { config } from '../config'
import { getI18n } from '../sharedInstances'

/** The URL of a partner's sub-site. Our own code "pemix" leads to the help store in the current language. */
export function companyWebsiteUrl(code: string): string {
  const base = config.WEBSITE_BASE_PATH
  if (!base) return ''
  return code === 'pemix'
    ? `${base}/${getI18n().locale.value}/help-store`
    : base.replace('://', `://${code}.`)
}
