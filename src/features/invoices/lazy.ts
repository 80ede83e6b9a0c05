/**
 * Maps page names to functions that import the page when called, so loading this map doesn't by
 * itself load the pages.
 */
export const invoiceScreens = {
  ClientInvoices: () => import('./ClientInvoices.vue'),
  SpecialistInvoices: () => import('./SpecialistInvoices.vue'),
  AppointmentInvoices: () => import('./appointments/AppointmentInvoices.vue'),
  OtherInvoices: () => import('./sales/OtherInvoices.vue'),
  StorePurchases: () => import('./platform/StorePurchases.vue'),
  PlatformInvoices: () => import('./platform/PlatformInvoices.vue'),
}
