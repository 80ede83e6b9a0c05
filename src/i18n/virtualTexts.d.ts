/** A language's merged catalogs, as one JSON text. */
declare module 'virtual:texts/*' {
  const text: string
  export default text
}

/** For each language, the one group of its texts that holds the words of the addresses. */
declare module 'virtual:route-words' {
  const trees: Record<string, { urls?: Record<string, string> }>
  export default trees
}

/** The English texts of the login form, in the same form. */
declare module 'virtual:login-texts' {
  const text: string
  export default text
}
