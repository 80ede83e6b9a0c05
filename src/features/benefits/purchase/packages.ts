/** A subscription that is paid through the phone bill. `label` and `subtitle` are translation keys. */
export interface CorvanePackage {
  value: string
  label: string
  subtitle: string
  price: string
  currency: string
}

export const corvanePackages: CorvanePackage[] = [
  { value: '1346', label: 'telemedicineMonthlySubscription', subtitle: 'monthlyVatIncluded', price: '99' },
  { value: '1347', label: 'telemedicineAnnuallySubscription', subtitle: 'annuallyVatIncluded', price: '999' },
  {
    value: '1375',
    label: 'psychotherapyQuarterlySubscription',
    subtitle: 'quarterlyVatIncluded',
    price: '299',
  },
].map(({ label, subtitle, ...rest }) => ({
  label: `dashboard.corvane.${label}`,
  subtitle: `dashboard.corvane.features.${subtitle}`,
  currency: 'MDL',
  ...rest,
}))

/** A row of the table that compares the packages. `values` has one entry for each package, in the same order. */
export interface CorvaneFeatureRow {
  label: string
  values: string[]
}

export function featureRows(t: (key: string, values: unknown[]) => string): CorvaneFeatureRow[] {
  const text = (key: string) => t(`dashboard.corvane.features.${key}`, [1])
  const yes = t('generic.yes', [])
  return Object.entries({
    moldovaDoctorMeeting: [text('nPerMonth'), text('nPerMonth'), text('nPerQuarter')],
    meetingDiscount: ['10%', '30%', '0%'],
    telemedicineInRomania: ['0', '0', '0'],
    telemedicineInRomaniaDiscount: ['5%', '10%', '0%'],
    accessToBlog: [yes, yes, yes],
    accessToScales: [yes, yes, yes],
  }).map(([key, values]) => ({ label: text(key), values }))
}
