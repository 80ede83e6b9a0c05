/** The texts of a language, merged from its catalogs, as JSON. The phone app gets fewer texts than the website. */
declare module 'virtual:texts/*' {
  const text: string
  export default text
}

/** The translated words in the pages' URLs, such as "tests" and "teste", for each language. */
declare module 'virtual:route-words' {
  const trees: Record<string, { urls?: Record<string, string> }>
  export default trees
}

/** The English texts of the login form, as JSON. */
declare module 'virtual:login-texts' {
  const text: string
  export default text
}
