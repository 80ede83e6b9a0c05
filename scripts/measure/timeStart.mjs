/**
 * Opens an address and measures the time until an element that matches the selector `shows` is painted. The processor
 * is slowed down to a quarter, like a phone's.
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
  // The page may still be busy. Let it finish, or it would slow down the next measurement.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 })
  await page.waitForTimeout(500)
  await page.close()
  return result
}

/** Runs in the page. Once the element is painted, it logs the time to the console, where `timeStart` reads it. */
function watchFor(selector) {
  // `window.name` keeps its value when another page loads, so the time counts from the first page.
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
