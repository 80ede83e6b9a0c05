import type { PlacedArticle } from './articles'

const colours: Record<string, [sky: string, sun: string]> = {
  terapie: ['#3f7c85', '#f2cfb8'],
  coaching: ['#5b6cc9', '#ffd665'],
  nutritie: ['#6f8f5b', '#f6ead9'],
  fizioterapie: ['#9b4f5e', '#aaf0c4'],
  financiar: ['#2f4858', '#e8e2d6'],
}

export function drawCover({ id, category }: PlacedArticle): string {
  const [sky, sun] = colours[category.slug] ?? ['#667085', '#fff']
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 768 424">
    <rect width="768" height="424" fill="${sky}"/><circle cx="${140 + ((id * 97) % 480)}" cy="170" r="84" fill="${sun}"/>
    <path d="M0 304c180-80 300 32 480-22s220-16 288-48v190H0z" fill="#fff4"/><path d="M0 360c240-64 400 32 768-32v96H0z" fill="#fff6"/>
  </svg>`
}
