/*
 * Serves a page that shows the demo accounts, the messages in the outbox and the outside controls,
 * together with the routes that these controls and scripts post to. Each request reads the current
 * state from the context, so the page shows what the app has changed since. A small script in the
 * page polls it every two seconds, and renews just the outbox. The caller supplies `reset`, which
 * replaces the data.
 */
import { html } from 'hono/html'
import { outsidePanel, updates } from './outsidePanel'
import { routes } from './routes'
import { demoPassword, type Account } from './seed/accounts'
import type { SocketMessage } from './sockets'
import type { State } from './state'

/** The back end's own page, for whoever tries the app: who to be, and what that person would have received. */
export function createLocalRoutes(reset: () => void) {
  const local = routes()
  local.get('/_local', (c) => c.html(page(c.var.state)))
  // The same accounts and messages as on the page, as JSON for tests and scripts.
  local.get('/_local.json', (c) =>
    c.json({ accounts: demoAccounts(c.var.state), outbox: c.var.state.outbox }),
  )
  // The body is handed on as it comes; the type is a promise to the compiler and checks nothing at
  // run time.
  local.post('/_local/fire', async (c) => {
    c.var.sockets.fire(await c.req.json<SocketMessage>())
    return c.json(true)
  })
  // The body is a JSON string, the key of an entry in `updates`. If the lookup finds nothing, the
  // versions stay as they are and the answer is false. Otherwise Android and iOS both get the
  // offered version.
  local.post('/_local/update', async (c) => {
    const offered = updates[await c.req.json<string>()]
    if (offered) c.var.state.appVersions = { android: offered, ios: offered }
    return c.json(!!offered)
  })
  // The page's form is an ordinary browser submit that accepts HTML. It is redirected with 303, so
  // that the browser loads the page with GET and a reload doesn't post again. Scripts that don't
  // ask for HTML get `true`.
  local.post('/_local/reset', (c) => {
    reset()
    return c.req.header('Accept')?.includes('text/html') ? c.redirect('/_local', 303) : c.json(true)
  })
  return local
}

/**
 * Picks three fields, so that the rest of the account stays out of the JSON. `case` is a reserved
 * word and can't name a variable, hence `word`.
 */
const demoAccounts = (state: State) =>
  state.accounts.map(({ case: word, email, password }) => ({ case: word, email, password }))

/** Shown once somebody has changed it. */
const ownPassword = ({ password }: Account) =>
  password && password !== demoPassword ? html`<code>${password}</code>` : ''

/**
 * The script compares the text of the two outbox lists and replaces the shown one only if they
 * differ, so a selection in an unchanged list survives. The element with the id `outbox` must
 * exist even when there are no messages. Changes to accounts or outside controls appear after a
 * reload.
 */
const page = (state: State) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>Orvia, behind the scenes</title>
        <style>
          ${style}
        </style>
      </head>
      <body>
        <main>
          <h1>Behind the scenes</h1>
          <p>Everything here is made up and lives until the server stops. <a href="/">Open the app</a></p>
          <h2>Who you can be</h2>
          <p>Everyone's password is <code>${demoPassword}</code></p>
          <ul>
            ${state.accounts.map(
              (account) =>
                html`<li>
                  ${account.look ? html`<img src="/rest${account.details.userPhoto}" alt="" />` : ''}
                  <strong>${account.details.fullName}</strong> <small>${account.case}</small><br />
                  <code>${account.email}</code>
                  ${ownPassword(account)}
                </li>`,
            )}
          </ul>
          <h2>Mails and text messages</h2>
          <ul id="outbox">
            ${state.outbox.map(
              (message) =>
                html`<li>
                  <small>${message.kind} to ${message.to}</small><br />${message.text}
                  ${message.code ? html`<code>${message.code}</code>` : ''}
                  ${message.link ? html`<br /><a href="${message.link}">${message.link}</a>` : ''}
                </li>`,
            )}
            ${state.outbox.length ? '' : html`<li class="quiet">Nothing yet. It appears here by itself.</li>`}
          </ul>
          ${outsidePanel(state)}
          <form method="post" action="/_local/reset" class="reset">
            <button>Start over with fresh data</button>
          </form>
        </main>
        <script>
          setInterval(async () => {
            const reply = await fetch('/_local').catch(() => undefined)
            if (!reply?.ok) return
            const fresh = new DOMParser()
              .parseFromString(await reply.text(), 'text/html')
              .getElementById('outbox')
            const shown = document.getElementById('outbox')
            if (fresh.textContent !== shown.textContent) shown.replaceWith(fresh)
          }, 2000)
        </script>
      </body>
    </html>`

/**
 * `html` escapes this string when it is inserted, and browsers don't decode entities inside a
 * style element. Keep quotes, "&" and angle brackets out of it, or wrap it in `raw`.
 */
const style = `
  body { margin: 0; background: #f6f4f0; color: #2b3440; font: 16px/1.5 system-ui, sans-serif }
  main { max-width: 40rem; margin: auto; padding: 1.5rem 1rem 3rem }
  h1 { font-size: 1.5rem } h2 { font-size: 1.1rem; margin-top: 2rem }
  ul { list-style: none; margin: 0; padding: 0 }
  li { background: #fff; border-radius: .75rem; padding: .75rem 1rem; margin: .5rem 0; overflow-wrap: anywhere }
  small, .quiet { color: #66717e } a { color: #1c6e63 }
  img { float: left; width: 3rem; border-radius: 50%; margin-right: .75rem }
  code { user-select: all; background: #eef3f1; border-radius: .3rem; padding: .1rem .35rem; margin-right: .25rem }
  h3 { font-size: 1rem; margin: 1rem 0 .25rem } .reset { margin-top: 2rem }
  button, input { padding: .6rem 1.1rem; border: 1px solid #1c6e63; border-radius: 2rem; font: inherit }
  button { margin: .25rem .25rem .25rem 0; background: #fff; color: #1c6e63; cursor: pointer }
  button:active, .reset button { background: #1c6e63; color: #fff } input { width: min(20rem, 60vw) }
`
