/** Romanian pages of the website to which campaigns, mails and search engines lead. */
export * from './lazy'
export * from './paths'
