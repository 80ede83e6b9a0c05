import { html, raw } from 'hono/html'
import { slugify } from '@/core/formats/text'
import type { State } from '../server/state'
import { button, type Panel } from './panel'

export const page = (state: State, panels: Panel[]) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>Orvia, behind the scenes</title>
        <style>
          ${raw(style)}
        </style>
      </head>
      <body>
        <main>
          <h1>Behind the scenes</h1>
          <p>Everything here is made up and lives until the server stops. <a href="/">Open the app</a></p>
          <nav>${panels.map(({ title }) => html`<a href="#${slugify(title)}">${title}</a>`)}</nav>
          ${panels.map(
            ({ title, draw }) =>
              html`<section id="${slugify(title)}" aria-label="${title}">
                <h2>${title}</h2>
                ${draw(state)}
              </section>`,
          )}
          <footer>${button('Start over with fresh data', '/_local/reset', {})}</footer>
        </main>
        ${script}
      </body>
    </html>`

const script = html`<script>
  const panelsOf = (page) => [...page.querySelectorAll('main > section')]
  const drawn = new Map(panelsOf(document).map((panel) => [panel.id, panel.innerHTML]))

  // Only a panel that has changed is replaced, so that typing in another goes on.
  async function refresh() {
    const reply = await fetch('/_local').catch(() => undefined)
    if (!reply?.ok) return
    for (const panel of panelsOf(new DOMParser().parseFromString(await reply.text(), 'text/html'))) {
      if (drawn.get(panel.id) === panel.innerHTML) continue
      drawn.set(panel.id, panel.innerHTML)
      document.getElementById(panel.id)?.replaceWith(panel)
    }
  }
  setInterval(refresh, 2000)

  const post = (address, body) =>
    fetch(address, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body }).then(refresh)
  document.addEventListener('click', ({ target }) => {
    if (target.matches('button[data-address]')) post(target.dataset.address, target.dataset.body)
  })
  document.addEventListener('submit', (event) => {
    event.preventDefault()
    const fields = Object.fromEntries(new FormData(event.target, event.submitter))
    post(event.target.dataset.address, JSON.stringify(fields))
  })
</script>`

export const style = `
  body { margin: 0; background: #f6f4f0; color: #2b3440; font: 16px/1.5 system-ui, sans-serif }
  main { max-width: 60rem; margin: auto; padding: 1.5rem 1rem 3rem }
  h1 { font-size: 1.5rem } h2 { font-size: 1.1rem; margin: 2rem 0 .5rem } h3 { font-size: 1rem; margin: 1rem 0 .25rem }
  p { margin: .5rem 0 } nav { display: flex; flex-wrap: wrap; gap: .25rem 1.25rem } footer { margin-top: 2rem }
  ul { display: grid; grid-template-columns: repeat(auto-fill, minmax(min(22rem, 100%), 1fr)); gap: .5rem; margin: .5rem 0; padding: 0 }
  li { list-style: none; background: #fff; border-radius: .75rem; padding: .75rem 1rem; overflow-wrap: anywhere }
  small, .quiet { color: #66717e } a { color: #1c6e63 }
  img { float: left; width: 3rem; border-radius: 50%; margin-right: .75rem }
  code { user-select: all; background: #eef3f1; border-radius: .3rem; padding: .1rem .35rem; margin-right: .25rem }
  button, input { margin: .25rem .25rem .25rem 0; padding: .6rem 1.1rem; border: 1px solid #1c6e63; border-radius: 2rem; font: inherit }
  button { background: #fff; color: #1c6e63; cursor: pointer } button:active, footer button { background: #1c6e63; color: #fff }
  input { box-sizing: border-box; width: min(24rem, 100%) }
`
