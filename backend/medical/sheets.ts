/*
 * Serves a consultation as a PDF, either as a medical report or as a prescription. The `sheets`
 * table gives each document its title and a function that turns a consultation into lines under
 * headings. The loop at the end registers one route per entry, with the entry's key as part of the
 * URL, so a further document needs only a further entry.
 */
import { makePdf } from '../files/pdf'
import { fileReply } from '../files/replies'
import { timeText } from '../files/wording'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import { catalogueNameOf, type Consultation, type Diagnosis, type Line } from './consultation'
import { drugById } from './drugs'
import { linesOf } from './printedLines'
import { consultationFor } from './records'

export const sheetRoutes = routes()

/**
 * Free words win over a code: they print alone, while a coded diagnosis prints its code and then
 * its catalogue name.
 */
const diagnosisLine = (one: Diagnosis) => `• ${one.diagnosis ?? `${one.diagnosisId} ${catalogueNameOf(one)}`}`

function treatmentLine({ drug, drugId, treatmentScheme, quantity }: Line): string {
  // A drug typed by hand may have no catalogue entry, and the empty object then leaves all four
  // parts undefined.
  const { dciCode, pharmaForm, concentration, tradeName } = drugById(drugId) ?? {}
  const name = drug || [dciCode, pharmaForm, concentration, tradeName].filter(Boolean).join(', ')
  // Empty parts are dropped, and each further line is indented under the bullet. Valerian tea,
  // which has no quantity, gives "• Valerian tea" and then "   A cup in the evening".
  return [`• ${name}`, treatmentScheme, quantity && `Quantity: ${quantity}`]
    .filter(Boolean)
    .join('\n')
    .replaceAll('\n', '\n   ')
}

/** The PDF documents, each with its sections by heading. */
const sheets: Record<string, { title: string; sections: (of: Consultation) => Record<string, string[]> }> = {
  medicalReport: {
    title: 'Medical report',
    sections: ({ medicalHistory, investigations, clinic, diagnoses, recommendation }) => ({
      History: linesOf(medicalHistory),
      Investigations: linesOf(investigations),
      Clinic: linesOf(clinic),
      Diagnoses: diagnoses.map(diagnosisLine),
      Recommendations: linesOf(recommendation),
    }),
  },
  prescription: {
    title: 'Prescription',
    // A prescription lists only the diagnoses marked for it, whereas the report lists them all.
    // Treatment written as text comes before the separate lines.
    sections: ({ diagnoses, prescription, lines }) => ({
      Diagnoses: diagnoses.filter((one) => one.useForPrescription).map(diagnosisLine),
      Treatment: [...linesOf(prescription), ...lines.map(treatmentLine)],
    }),
  },
}

for (const [path, { title, sections }] of Object.entries(sheets)) {
  sheetRoutes.get(`/api/medical-service/pdf/${path}/:id`, signedIn, async (c) => {
    const { meeting, consultation } = consultationFor(c, c.req.param('id'), c.var.user)
    // The patient's time zone sets the printed time, whoever downloads the sheet.
    const patient = personById(c, meeting.clientId)
    const head = [
      `${meeting.title}, ${timeText(meeting.startDate, patient.timezone)}`,
      `Doctor: ${nameOf(personById(c, meeting.specialistId))}`,
      `Patient: ${nameOf(patient)}`,
    ]
    const body = Object.entries(sections(consultation)).flatMap(([heading, lines]) => [
      `\n${heading.toUpperCase()}`,
      ...(lines.length ? lines : ['None']),
    ])
    return fileReply(await makePdf(title, [...head, ...body]))
  })
}
