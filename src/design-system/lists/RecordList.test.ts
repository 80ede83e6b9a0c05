/*
 * Checks that a list left on a later page shows its rows again after it was empty for a while.
 */
import { expect, it } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import RecordList from './RecordList.vue'

it('returns to its first page after there were no rows', async () => {
  // With ten rows per page, the eleventh row, "No. 10", stands alone on the second page.
  const rows = Array.from({ length: 11 }, (_, id) => ({ id }))
  const columns = [{ name: 'number', label: 'Number', text: ({ id }: { id: number }) => `No. ${id}` }]
  const list = await mountApp(RecordList, { props: { rows, columns, rowsPerPage: 10 } })
  await list.get('[aria-label="Next page"]').trigger('click')
  expect(list.text()).not.toContain('No. 0')
  await list.setProps({ rows: [] })
  await list.setProps({ rows: rows.slice(0, 1) })
  expect(list.text()).toContain('No. 0')
})
