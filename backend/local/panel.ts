import { html } from 'hono/html'
import type { State } from '../server/state'

export type Markup = ReturnType<typeof html>

/** A subject's part of the page `/_local`. The open page draws it anew when it changes. */
export interface Panel {
  title: string
  /** `address` is the page's own. */
  draw(state: State, address: string): Markup
  /** What it adds to `/_local.json`, for tests and the browser's shell. */
  facts?(state: State): Record<string, unknown>
}

/** Posts the body to the address, as JSON. */
export const button = (label: string, address: string, body: unknown) =>
  html`<button type="button" data-address="${address}" data-body="${JSON.stringify(body)}">${label}</button>`

/** Posts its fields and the pressed button to the address, as JSON by their names. */
export const form = (address: string, fields: Markup) =>
  html`<form data-address="${address}">${fields}</form>`
