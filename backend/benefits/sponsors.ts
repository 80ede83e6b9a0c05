/** A company or clinic that pays for a client's benefits. */
export interface Sponsor {
  id: number
  name: string
  /** A company pays for sessions with any specialist who accepts benefits, a clinic only for its own specialists. */
  kind: 'company' | 'clinic'
  /** What a new member gets: free sessions, and credit in RON. */
  sessions: number
  credit?: number
}

const byCode = {
  norvela: { id: 1, name: 'Norvela', kind: 'company', sessions: 4, credit: 100 },
  tilmara: { id: 2, name: 'Tilmara', kind: 'company', sessions: 3 },
  vistolan: { id: 3, name: 'Vistolan', kind: 'company', sessions: 3 },
  quillo: { id: 4, name: 'Quillo', kind: 'company', sessions: 1, credit: 150 },
  pradelis: { id: 5, name: 'Pradelis', kind: 'company', sessions: 1 },
  lumerta: { id: 6, name: 'Lumerta', kind: 'company', sessions: 2 },
  corvane: { id: 7, name: 'Corvane', kind: 'company', sessions: 1, credit: 50 },
  pelka: { id: 8, name: 'Pelka', kind: 'company', sessions: 5 },
  dasolin: { id: 9, name: 'Dasolin', kind: 'clinic', sessions: 1 },
  kelvoris: { id: 10, name: 'Kelvoris', kind: 'company', sessions: 2 },
  medarova: { id: 11, name: 'Medarova', kind: 'clinic', sessions: 1 },
  ostrevo: { id: 12, name: 'Ostrevo', kind: 'company', sessions: 2 },
} satisfies Record<string, Sponsor>

export type SponsorCode = keyof typeof byCode

export const sponsors: Record<SponsorCode, Sponsor> = byCode
