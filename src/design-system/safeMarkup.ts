import createPurifier from 'dompurify'
import { cleanAddress } from '@/core/navigation/outsideAddress'
import { pageWindow } from '@/core/pageWindow'

const DOMPurify = createPurifier(pageWindow)

// A link that somebody wrote must not sign its reader in to another account.
DOMPurify.addHook('uponSanitizeAttribute', (_, attribute) => {
  if (attribute.attrName.endsWith('href')) attribute.attrValue = cleanAddress(attribute.attrValue)
})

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
  DOMPurify.sanitize(html, textOnly ? textMarkup : allMarkup)
