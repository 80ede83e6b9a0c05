/** Pages that only the website has: home, "About us" and contact. */
export * from './lazy'
