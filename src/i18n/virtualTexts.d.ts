/** A language's merged catalogs, as one JSON text. */
declare module 'virtual:texts/*' {
  const text: string
  export default text
}
