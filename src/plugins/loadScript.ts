/** Adds a service's script to the page. One that fails is taken out again, so that it can be asked for anew. */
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
