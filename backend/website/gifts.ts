/*
 * Serves sample PDF documents by file name. Their texts are kept here as a title with paragraphs,
 * and the PDF is made from them anew for each request. A new document only needs another entry in
 * `gifts`.
 */
import { makePdf } from '../files/pdf'
import { routes } from '../server/routes'

export const giftRoutes = routes()

/** Made-up texts in place of the real publications that companies can download from the website. */
const gifts: Record<string, [title: string, paragraphs: string[]]> = {
  'wellbeing-at-work.pdf': [
    'Well-being at work',
    [
      'People do good work when they are well. That takes less than one might think: a manager who asks, a team that may say no, and somebody to talk to.',
      'Begin small. Ask your people one question this week: what would make your days easier? Write down what they say, and change one thing.',
      'This sample stands for the whole book.',
    ],
  ],
  'trends-report.pdf': [
    'Well-being trends 2023',
    [
      'Sleep, stress and relationships were the subjects that people brought to their first session most often.',
      'The figures of this sample are made up. It stands for the whole report.',
    ],
  ],
}

giftRoutes.get('/_local/documents/:name', async (c) => {
  // The key includes the ending, so `trends-report.pdf` is found and `trends-report` gets a 404.
  const gift = gifts[c.req.param('name')]
  if (!gift) return c.notFound()
  // The spread passes the title and the paragraphs as two arguments.
  return c.body(await (await makePdf(...gift)).arrayBuffer(), 200, { 'Content-Type': 'application/pdf' })
})
