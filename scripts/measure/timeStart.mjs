/**
 * Opens an address in a new window, as a phone opens the app, with the processor slowed four times.
 * Tells when `shows` is painted in its own fonts, and how much had been loaded by then.
 */
export async function timeStart(phone, { address, shows }, { firstVisit }) {
  const page = await phone.newPage()
  const devTools = await phone.newCDPSession(page)
  if (firstVisit) await devTools.send('Network.clearBrowserCache')
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await page.addInitScript(watchFor, shows)

  const shown = page.waitForEvent('console', (message) => message.text().startsWith('{"time"'))
  await page.goto(address, { waitUntil: 'commit' })
  const result = JSON.parse((await shown).text())
  // What the page does afterwards mustn't count in the next one's time.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 })
  await page.waitForTimeout(500)
  await page.close()
  return result
}

/** Runs in the page. */
function watchFor(selector) {
  // A start that loads a second page counts from the first.
  const began = Number((window.name ||= performance.timeOrigin))
  const painted = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))

  const observer = new MutationObserver(async () => {
    if (!document.querySelector(selector)) return
    observer.disconnect()
    await painted()
    const isLoading = (font) => font.status === 'loading'
    if ([...document.fonts].some(isLoading)) await document.fonts.ready.then(painted)
    const time = performance.timeOrigin + performance.now() - began

    const loads = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')]
    const files = loads.filter((load) => load.initiatorType !== 'fetch')
    const bytes = files.reduce((sum, file) => sum + file.decodedBodySize, 0)
    console.info(JSON.stringify({ time, bytes, files: files.length }))
  })
  observer.observe(document, { childList: true, subtree: true })
}
