/** The pages of the blog: its home, the lists of articles, and each article. */
export * from './lazy'
