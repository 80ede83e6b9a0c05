import { html } from 'hono/html'
import type { State } from '../server/state'

export type Markup = ReturnType<typeof html>

/** A section of the developer page `/_local`, where developers see and control what the local back end does. */
export interface Panel {
  title: string
  /** Returns the section's HTML. `address` is the URL of the developer page `/_local`. */
  draw(state: State, address: string): Markup
  /** Data for tests and scripts, which read it from `/_local.json`. */
  facts?(state: State): Record<string, unknown>
}

/** A button that posts `body` to the URL `address`, as JSON. */
export const button = (label: string, address: string, body: unknown) =>
  html`<button type="button" data-address="${address}" data-body="${JSON.stringify(body)}">${label}</button>`

/** A form that posts its fields and the pressed button's value to the URL `address`, as JSON. */
export const form = (address: string, fields: Markup) =>
  html`<form data-address="${address}">${fields}</form>`
