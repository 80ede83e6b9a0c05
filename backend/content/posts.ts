/*
 * Serves the blog: a paged list of one specialist's articles, and for each article a picture that
 * is drawn as SVG on request. Both routes read the constant `articles`. `postOf` joins an article
 * with its author and writes the picture's address so that it leads to the second route.
 */
import type { BlogPost } from '@/types/blogPost'
import { pictureReply } from '../files/replies'
import { nameOf, photoOf, type Specialist } from '../people/person'
import { findSpecialist } from '../people/records'
import { routes } from '../server/routes'
import { day } from '../server/time'
import { articles, type Article } from './seed'

export const postRoutes = routes()

postRoutes.get('/api/v1/posts/post/:profileID/page/:page/count/:count/sort/:sort', (c) => {
  const author = findSpecialist(c, 'profileID', c.req.param('profileID'))
  // Articles name their author by `pemixUrl`, but the request has a `profileID`, so the specialist
  // is looked up first.
  const items = articles.filter((article) => article.author === author?.practice.pemixUrl)
  const count = Number(c.req.param('count'))
  // Pages count from 1: page 2 with a count of 3 starts at index 3.
  const start = (Number(c.req.param('page')) - 1) * count
  const page = author ? items.slice(start, start + count).map((article) => postOf(article, author)) : []
  return c.json({ data: { items: page, total: items.length } })
})

postRoutes.get('/public-assets/posts/:slug', (c) => {
  const article = articles.find(({ slug }) => slug === c.req.param('slug'))
  if (!article) return c.notFound()
  const [sky, sun] = article.colours
  // The sun moves to the right with the id, from x = 140 for article 1 to x = 290 for article 4.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 384 265">
    <rect width="384" height="265" fill="${sky}"/><circle cx="${90 + article.id * 50}" cy="110" r="54" fill="${sun}"/>
    <path d="M0 190c90-50 150 20 240-14s110-10 144-30v119H0z" fill="#fff4"/><path d="M0 225c120-40 200 20 384-20v60H0z" fill="#fff6"/>
  </svg>`
  return pictureReply(picture)
})

function postOf(article: Article, author: Specialist): BlogPost {
  const { id, slug, title, excerpt, category, age } = article
  const date = new Date(Date.now() - age * day).toISOString()
  return {
    ...{ id, slug, title, excerpt, category, date },
    modified: date,
    image: { src: `/public-assets/posts/${slug}` },
    author: {
      name: nameOf(author),
      pemixSpecialistUrl: author.practice.pemixUrl,
      avatar_urls: { 48: `/rest${photoOf(author)}` },
    },
  }
}
