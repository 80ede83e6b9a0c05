/** Pages that the app and the website share: how Orvia works, the helpline and the 404 page. */
export * from './lazy'
