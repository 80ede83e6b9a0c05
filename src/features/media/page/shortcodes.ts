/**
 * Articles contain shortcodes for styled paragraphs, such as "[mk_blockquote style="…"]text[/mk_blockquote]". This
 * turns them into markup, which must still be sanitised.
 */
export const shortcodesToMarkup = (content = ''): string =>
  content
    .replace(/\[([a-z][^[\]]*)\]/gi, (tag, words: string) =>
      isShortcode(words, content) ? `<p ${words}>` : tag,
    )
    .replace(/\[\/[a-z][^[\]]*\]/gi, '</p>')

/** Text can be in square brackets, too, as in "Do [not] drive" or "[see <a href="…">part 2</a>]". */
const isShortcode = (words: string, content: string) =>
  /^[^<]*[_=]/.test(words) || content.includes(`[/${words.split(' ')[0]}]`)
