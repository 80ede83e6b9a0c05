/**
 * Builds elements and puts them in a layer over the page, with a style sheet of its own. `element`
 * creates an element without showing it, and `draw` adds it to the layer. The first `draw` creates
 * the layer through `screen`, and later ones share it through `root`. Whoever draws an element
 * also has to remove it.
 */
const style = `
  :host { font: 16px/1.4 system-ui, sans-serif; color: #1f2933 }
  .splash { position: fixed; inset: 0; z-index: 100001; display: grid; place-items: center; background: #f8faff }
  .toasts { position: fixed; z-index: 100002; inset-inline: 1rem; display: grid; justify-items: center; gap: .5rem; pointer-events: none }
  .toasts.top { top: 3rem } .toasts.center { top: 45% } .toasts.bottom { bottom: calc(3rem + var(--toast-lift, 0rem)) }
  .toast { max-width: 30rem; padding: .6rem 1.1rem; border-radius: 1.25rem; font-size: .9375rem }
  dialog { border: 0; padding: 1.25rem; border-radius: .75rem; width: min(20rem, 80vw); box-shadow: 0 .5rem 2rem #0004 }
  dialog::backdrop { background: #0006 }
  h2 { font-size: 1.1rem; margin: 0 } p { margin: .5rem 0 1rem; white-space: pre-line; overflow-wrap: anywhere }
  footer { display: flex; justify-content: end; gap: .5rem }
  button { border: 0; background: none; font: inherit; color: #2e47b0; padding: .5rem .75rem; cursor: pointer }
  .browser[open] { display: flex; flex-direction: column; width: 100vw; height: 100dvh; max-width: none; max-height: none; padding: 0; border-radius: 0 }
  .browser output { flex: 1; align-self: center; padding-left: 1rem; overflow: hidden; font-size: .8rem; text-overflow: ellipsis; white-space: nowrap }
  .browser iframe { flex: 1; border: 0 }
  .media { position: fixed; z-index: 5000; inset: auto .5rem 5rem; display: flex; gap: .5rem; align-items: center; max-width: 26rem; margin: auto; padding: .5rem .75rem; border-radius: 1rem; background: #fff; box-shadow: 0 .25rem 1.5rem #0004 }
  .media img { width: 2.5rem } .media div { flex: 1; min-width: 0 } .media input { width: 100%; margin: 0 }
  .media strong { display: block; overflow: hidden; font-size: .875rem; text-overflow: ellipsis; white-space: nowrap }
`

let root: ShadowRoot | undefined

/**
 * Returns the element with everything that a phone would show on top of the page, such as native dialogs and toasts. It
 * is a shadow root, so the page's styles don't apply inside.
 */
function screen(): ShadowRoot {
  if (root) return root
  // The host is added to the root element and not to the body, so drawing also works while the
  // body doesn't exist yet.
  root = document.documentElement
    .appendChild(document.createElement('phone-shell'))
    .attachShadow({ mode: 'open' })
  root.append(element('style', {}, style))
  return root
}

export function element<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: Partial<HTMLElementTagNameMap[Name]> = {},
  ...content: (Node | string)[]
): HTMLElementTagNameMap[Name] {
  // The values are set as properties and not as attributes, so the names are those of the DOM,
  // such as `className`, and `onclick` takes a function. They are set in the order given, before
  // the content is added.
  const made = Object.assign(document.createElement(name), properties)
  made.append(...content)
  return made
}

/**
 * Returns the same element, so a caller can build, show and keep it in one expression. A drawn
 * `dialog` stays hidden until its `showModal` is called.
 */
export function draw<Drawn extends HTMLElement>(drawn: Drawn): Drawn {
  screen().append(drawn)
  return drawn
}
