/** Returns the URL of the app or a website. Both run on this server, so the port is taken from `requestUrl`. */
export const siteAddress = (
  site: 'localhost' | 'pemix.localhost' | `${string}.pemix.localhost`,
  requestUrl: string,
) => new URL(requestUrl).origin.replace(/([^/]+\.)?localhost/, site)
