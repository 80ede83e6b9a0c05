/*
 * Declares the types of `createPages` for TypeScript code that imports the JavaScript module.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'

interface Addresses {
  address?: string
  backEnd?: string
}

export function createPages(
  addresses?: Addresses,
): Promise<(request: IncomingMessage, response: ServerResponse) => Promise<void>>
