/**
 * Articles contain shortcodes for styled paragraphs, such as "[mk_blockquote style="…"]text[/mk_blockquote]". This
 * turns them into markup, which must still be sanitised.
 */
export const shortcodesToMarkup = (content = ''): string =>
  content.replace(/\[\/[a-z][^[\]]*\]/gi, '</p>').replace(/\[([a-z][^[\]]*)\]/gi, '<p $1>')
