/**
 * Opens an address in a new window, as a phone opens the app, with the processor slowed four times.
 * Tells when `shows` is painted in its own fonts, and how much had arrived by then.
 */
export async function timeStart(context, { address, shows }, { firstVisit }) {
  const page = await context.newPage()
  const devTools = await context.newCDPSession(page)
  if (firstVisit) await devTools.send('Network.clearBrowserCache')
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 })

  const shown = new Promise((resolve, reject) => {
    page.exposeFunction('tellShown', resolve).catch(reject)
    setTimeout(() => reject(new Error(`${address} doesn't show ${shows}`)), 30_000).unref()
  })
  await page.addInitScript(watchFor, shows)
  await page.goto(address, { waitUntil: 'commit' })
  const result = await shown
  // What the page fetches afterwards belongs in the cache, and not in the next start's time.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 })
  await page.waitForTimeout(400)
  await page.close()
  return result
}

/** Runs in the page. */
function watchFor(selector) {
  // A start that loads a second page counts from the first.
  const began = Number((sessionStorage.began ??= performance.timeOrigin))
  const painted = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))

  const observer = new MutationObserver(async () => {
    if (!document.querySelector(selector)) return
    observer.disconnect()
    await painted()
    if (document.fonts.status === 'loading') await document.fonts.ready.then(painted)
    const time = performance.timeOrigin + performance.now() - began

    const loads = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')]
    const files = loads.filter((load) => load.initiatorType !== 'fetch')
    const bytes = files.reduce((sum, file) => sum + file.decodedBodySize, 0)
    window.tellShown({ time, bytes, files: files.length })
  })
  observer.observe(document, { childList: true, subtree: true })
}
