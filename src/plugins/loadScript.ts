/** Adds a script to the page. If it can't be loaded, its element is removed, so that the caller can try again. */
export function loadScript(address: string, id?: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script')
    if (id) script.id = id
    script.src = address
    script.onload = () => resolve()
    script.onerror = () => {
      script.remove()
      reject(new Error(`${address} can't be loaded`))
    }
    document.head.append(script)
  })
}
