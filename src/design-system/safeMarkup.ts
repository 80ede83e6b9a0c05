import createPurifier, { type DOMPurify } from 'dompurify'
import { cleanUrl } from '@/core/navigation/cleanUrl'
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
    // Removes a session token from the URL. Otherwise, a stranger's link could sign the reader in to another account.
    attribute.attrValue = cleanUrl(attribute.attrValue)
    // Links in image maps, SVG and formulas lose their URL. A click on them would replace the app with a website.
    if (element.matches('area, svg a, math, math *')) attribute.keepAttr = false
  })
  return purifier
}

/** The blog marks its pull quotes with the attribute "mk_blockquote", so it is allowed. */
const allMarkup = {
  ADD_ATTR: ['target', 'mk_blockquote'],
  FORBID_TAGS: ['style', 'form'],
  // With these attributes, an element could cover the whole app.
  FORBID_ATTR: ['popover', 'popovertarget', 'commandfor'],
}
const textMarkup = {
  ALLOWED_TAGS: ['a', 'b', 'br', 'em', 'i', 'strong', 'u'],
  ALLOWED_ATTR: ['href'],
  ALLOWED_URI_REGEXP: /^https?:\/\//i,
  ALLOW_ARIA_ATTR: false,
  ALLOW_DATA_ATTR: false,
}

/** Sanitises markup from outside, so that nothing in it can run as a script. */
export const safeMarkup = (html: string, textOnly = false) =>
  currentPurifier().sanitize(html, textOnly ? textMarkup : allMarkup)
