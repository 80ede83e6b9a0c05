/** How Orvia works, the helpline, and the page for a wrong address: in the app and on the website. */
export * from './lazy'
