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
  purifier.addHook('uponSanitizeAttribute', (element, attribute) => {
    if (!attribute.attrName.endsWith('href')) return
    // A link that somebody wrote must not sign its reader in to another account.
    attribute.attrValue = cleanAddress(attribute.attrValue)
    // `RichText` keeps other sites out of the app, and knows no such links.
    if (element.matches('area, svg a, math, math *')) attribute.keepAttr = false
  })
  return purifier
}

/** The blog marks its pull quotes with "mk_blockquote". */
const allMarkup = {
  ADD_ATTR: ['target', 'mk_blockquote'],
  FORBID_TAGS: ['style', 'form'],
  // They lift an element out of its place and over the whole app.
  FORBID_ATTR: ['popover', 'popovertarget', 'commandfor'],
}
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
