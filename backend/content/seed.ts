/*
 * Holds the sample articles of the blog and their type. The blog's routes look for an article by
 * `author` or by `slug`, so each slug has to be unique, and each author has to equal a
 * specialist's `pemixUrl`.
 */
import type { BlogPost } from '@/types/blogPost'

/** Articles of the blog, the newest first. `author` is the slug of a specialist's profile. */
export interface Article extends Pick<BlogPost, 'id' | 'slug' | 'title' | 'excerpt' | 'category'> {
  author: string
  /** How many days ago it appeared. */
  age: number
  /**
   * The sky and the sun of the drawn picture, in this order. They go into the SVG as they are.
   */
  colours: [string, string]
}

const mind = { slug: 'mind', name: 'Mind' }
const work = { slug: 'work', name: 'Work' }

/**
 * Titles and excerpts are HTML, so an ampersand is written as an entity, and each excerpt brings
 * its own paragraph.
 */
export const articles: Article[] = [
  {
    id: 1,
    slug: 'a-panic-attack-has-an-end',
    title: 'A panic attack has an end',
    excerpt: '<p>What happens in the body, minute by minute, and why knowing it helps.</p>',
    category: mind,
    author: 'ilinca-dobrescu',
    age: 4,
    colours: ['#3f7c85', '#f2cfb8'],
  },
  {
    id: 2,
    slug: 'sunday-evening-dread',
    title: 'Sunday evening dread &amp; what it tells you',
    excerpt: '<p>It is not always the job. Four questions to find out.</p>',
    category: work,
    author: 'ilinca-dobrescu',
    age: 23,
    colours: ['#5b6cc9', '#ffd665'],
  },
  {
    id: 3,
    slug: 'say-no-without-a-reason',
    title: 'How to say no without giving a reason',
    excerpt: '<p>Three sentences that are kind and final.</p>',
    category: work,
    author: 'ilinca-dobrescu',
    age: 61,
    colours: ['#9b4f5e', '#aaf0c4'],
  },
  {
    id: 4,
    slug: 'before-you-start-a-medicine',
    title: 'Seven questions before you start a medicine',
    excerpt: '<p>Take this list to your doctor. A good one will be glad.</p>',
    category: mind,
    author: 'andrei-munteanu',
    age: 12,
    colours: ['#2f4858', '#e8e2d6'],
  },
]
