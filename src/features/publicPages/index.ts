/** How Orvia works, the helpline, and the page for an unknown URL: in the app and on the website. */
export * from './lazy'
