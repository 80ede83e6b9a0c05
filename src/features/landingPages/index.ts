/** Romanian landing pages of the website, for visitors from campaigns, emails and search engines. */
export * from './lazy'
export * from './paths'
