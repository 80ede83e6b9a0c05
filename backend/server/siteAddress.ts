/** The app and its website are one server, and the host tells them apart: `site` beside the address that was asked. */
export const siteAddress = (
  site: 'localhost' | 'pemix.localhost' | `${string}.pemix.localhost`,
  asked: string,
) => new URL(asked).origin.replace(/([^/]+\.)?localhost/, site)
