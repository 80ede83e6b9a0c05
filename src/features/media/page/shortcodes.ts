/**
 * An article's paragraphs with a look of their own come as "[mk_blockquote style="…"]text[/mk_blockquote]". The result is
 * markup still to be sanitised.
 */
export const shortcodesToMarkup = (content = ''): string =>
  content.replace(/\[\/[a-z][^[\]]*\]/gi, '</p>').replace(/\[([a-z][^[\]]*)\]/gi, '<p $1>')
