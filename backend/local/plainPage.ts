/*
 * Wraps a title and ready-made markup in a complete HTML document with inline CSS. Callers may
 * pass their own `style`, which replaces the default one entirely. The CSS goes through `raw`,
 * because `html` would escape quotes and ">" in it, so it must not come from user input.
 */
import { html, raw } from 'hono/html'
import type { Markup } from './panel'

/** The HTML around pages that the back end makes itself, such as the developer page `/_local`. */
export const plainPage = (title: string, content: Markup, style = plainStyle) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          ${raw(style)}
        </style>
      </head>
      <body>
        <main>${content}</main>
      </body>
    </html>`

/**
 * The default parameter above reads this at the time of the call, so it may stand below the
 * function. `min(22rem, 100%)` lets a column shrink on screens narrower than 22rem, where the list
 * would otherwise overflow.
 */
export const plainStyle = `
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
