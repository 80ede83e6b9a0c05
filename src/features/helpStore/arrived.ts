/** The store's lists answer a failure with nothing, and stay empty: a page must not take that for "none". */
export async function arrived(reply: Promise<unknown>): Promise<void> {
  if (!(await reply)) throw new Error('A list of the help store did not arrive')
}
