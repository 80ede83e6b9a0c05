/** The app and the websites run on one server and differ by host, so this replaces the host in the URL `asked`. */
export const siteAddress = (
  site: 'localhost' | 'pemix.localhost' | `${string}.pemix.localhost`,
  asked: string,
) => new URL(asked).origin.replace(/([^/]+\.)?localhost/, site)
