/** Three pages: "How Orvia works", the helpline, and the page for an unknown URL. */
export * from './lazy'
