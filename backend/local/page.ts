/*
 * Draws the developer page from a list of panels, and keeps it up to date in the browser. On the
 * server, each panel becomes a link in the navigation and a section with the same slug as its id,
 * so titles must give different slugs. In the browser, the script fetches the page again every two
 * seconds and after each post, and swaps the sections whose markup has changed.
 */
import { html } from 'hono/html'
import { slugify } from '@/core/formats/text'
import { siteAddress } from '../server/siteAddress'
import type { State } from '../server/state'
import { button, type Panel } from './panel'
import { plainPage } from './plainPage'

/**
 * The developer page `/_local`. `address` is the page's own URL, from which the links to the app and the website are
 * made.
 */
export const page = (state: State, panels: Panel[], address: string) =>
  plainPage(
    'Orvia, behind the scenes',
    html`<h1>Behind the scenes</h1>
      <p>
        Everything here is made up and lives until the server stops. Open
        <a href="${siteAddress('localhost', address)}">the app</a> or
        <a href="${siteAddress('pemix.localhost', address)}">its public website</a>
      </p>
      <nav>${panels.map(({ title }) => html`<a href="#${slugify(title)}">${title}</a>`)}</nav>
      ${panels.map(
        ({ title, draw }) =>
          html`<section id="${slugify(title)}" aria-label="${title}">
            <h2>${title}</h2>
            ${draw(state, address)}
          </section>`,
      )}
      <footer>${button('Start over with fresh data', '/_local/reset', {})}</footer>
      ${script}`,
  )

/**
 * `drawn` holds the markup last received for each panel, and new markup is compared with that, not
 * with the live page. The click and submit listeners sit on the document, so they keep working for
 * panels that were replaced. Passing `event.submitter` adds the pressed button's name and value to
 * the fields, which is how the "Fail once" form sends `how`.
 */
const script = html`<script>
  const panelsOf = (page) => [...page.querySelectorAll('main > section')]
  const drawn = new Map(panelsOf(document).map((panel) => [panel.id, panel.innerHTML]))

  // Only panels that have changed are replaced. Otherwise, text that is being typed in another panel would be lost.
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
