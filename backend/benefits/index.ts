/** What employers and partners pay for their people. */
export const routes = []
