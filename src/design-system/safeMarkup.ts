import createPurifier, { type DOMPurify } from 'dompurify'
import { cleanAddress } from '@/core/navigation/outsideAddress'
import { pageWindow } from '@/core/pageWindow'

let inWindow: Window | undefined
let purifier: DOMPurify

function currentPurifier(): DOMPurify {
  const page = pageWindow()
  if (page === inWindow) return purifier
  inWindow = page
  purifier = createPurifier(page)
  // A link that somebody wrote must not sign its reader in to another account.
  purifier.addHook('uponSanitizeAttribute', (_, attribute) => {
    if (attribute.attrName.endsWith('href')) attribute.attrValue = cleanAddress(attribute.attrValue)
  })
  return purifier
}

/** The blog marks its pull quotes with "mk_blockquote". */
const allMarkup = { ADD_ATTR: ['target', 'mk_blockquote'], FORBID_TAGS: ['style', 'form'] }
const textMarkup = {
  ALLOWED_TAGS: ['a', 'b', 'br', 'em', 'i', 'strong', 'u'],
  ALLOWED_ATTR: ['href'],
  ALLOWED_URI_REGEXP: /^https?:\/\//i,
  ALLOW_ARIA_ATTR: false,
  ALLOW_DATA_ATTR: false,
}

/** Markup from outside, without anything that could run. */
export const safeMarkup = (html: string, textOnly = false) =>
  currentPurifier().sanitize(html, textOnly ? textMarkup : allMarkup)
