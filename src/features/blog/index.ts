/** What there is to read: the blog's home, its lists and each article. */
export * from './lazy'
