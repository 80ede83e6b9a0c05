import type { Page } from '@playwright/test'
import type { Check } from './checks'

/**
 * Returns a check for phones with a large text size: no date and no label may be cut off, and no label may cover
 * another text.
 */
export async function checkLargeText(page: Page): Promise<Check> {
  const session = await page.context().newCDPSession(page)
  // `text-size-adjust` only has an effect while the browser emulates a phone.
  const emulate = (mobile: boolean) =>
    session.send('Emulation.setDeviceMetricsOverride', {
      ...page.viewportSize()!,
      deviceScaleFactor: 1,
      mobile,
    })

  return async () => {
    await emulate(true)
    const findings = await page.evaluate(findFaults)
    await emulate(false)
    return findings.map((finding) => `at a text size of 150%, ${finding}`)
  }
}

/** This function runs in the page, not in the test. */
function findFaults(): string[] {
  const style = document.body.style
  style.setProperty('text-size-adjust', '150%')

  const all = (selector: string) =>
    [...document.querySelectorAll<HTMLElement>(selector)].filter((element) => element.checkVisibility())
  const placeOfText = (element: Element) => {
    const range = document.createRange()
    range.selectNodeContents(element)
    return range.getBoundingClientRect()
  }

  const covering = all('.q-field--float .q-field__label').filter((label) => {
    const value = label.parentElement!.querySelector('.q-field__native, .q-field__input')
    if (!value) return false
    const top = value.getBoundingClientRect().top + parseFloat(getComputedStyle(value).paddingTop)
    return placeOfText(label).bottom > top + 1
  })
  const cut = all('.picker-field input').filter((input) => input.scrollWidth > input.clientWidth + 1)
  const leaving = all(
    '.q-btn__content > .block, .mobile-menu__label, .q-chip__content, .q-tab__label',
  ).filter((text) => {
    const inner = placeOfText(text)
    const outer = text.closest('.q-btn, .mobile-menu, .q-chip, .q-tab')!.getBoundingClientRect()
    return inner.right > outer.right + 1 || inner.left < outer.left - 1 || inner.bottom > outer.bottom + 1
  })

  style.removeProperty('text-size-adjust')
  return [
    ...covering.map((label) => `"${label.textContent}" lies over its field’s value`),
    ...cut.map((input) => `"${(input as HTMLInputElement).value}" is cut`),
    ...leaving.map((text) => `"${text.textContent}" leaves its button`),
  ]
}
