/*
 * Makes up a specialist's reviews from fixed samples, puts the reviews added while the demo runs
 * before them, and averages the stars. The samples are worked out again on each call, so their
 * ages stay the same however long the server runs.
 */
import type { SpecialistReview } from '@/types/specialistReview'
import { day } from '../../server/time'
import type { Specialist } from '../person'

/**
 * Changing the order or the number of samples changes which reviews, and so which average, a
 * specialist gets.
 */
const comments: [user: string, rating: number, comment: string][] = [
  ['Mirela', 5, 'For the first time in months I slept through the night.'],
  ['Tom', 5, 'Kind, clear and always on time.'],
  ['Sanda', 4, 'It took me two sessions to open up. I am glad that I came back.'],
  ['Anonymous', 5, 'I felt heard, and I left with something that I could try the same evening.'],
  ['Lucian', 5, 'No big words. It helped.'],
  ['Petra', 4, 'Very good talks; the connection was slow once.'],
  ['Vlad', 5, 'I recommend it to everybody who thinks that therapy is not for them.'],
  ['Ines', 5, 'Warm and honest.'],
  ['George', 3, 'Friendly, but I had hoped for more advice.'],
  ['Alina', 5, 'We laughed, which I did not expect.'],
  ['Maarten', 4, 'Well prepared. Remembered every detail from the week before.'],
  ['Corina', 5, 'My daughter wants to go again. That says it all.'],
  ['Anonymous', 5, 'You saved my winter.'],
  ['Felix', 5, ''],
  ['Daria', 4, 'Good questions. I still think about one of them.'],
  ['Paul', 5, 'I came for one thing and understood another.'],
  ['Simona', 5, 'Calm voice, clear plan.'],
  ['Emil', 2, 'It was not the right match for me.'],
  ['Roxana', 5, 'After five sessions I drive on the motorway again.'],
  ['Nadia', 5, 'Patience in person.'],
  ['Bogdan', 4, 'Worth every minute.'],
  ['Julia', 5, 'Thank you for staying ten minutes longer when I needed it.'],
  ['Anonymous', 5, 'I was afraid of the first call. There was no need.'],
  ['Ștefan', 5, 'Straight to the point, and still gentle.'],
  ['Laura', 5, 'I have found somebody to whom I can tell everything.'],
]

/** A specialist's reviews, the newest first. The specialist's id decides which sample comments the list contains. */
export function reviewsOf({ id, practice }: Specialist): SpecialistReview[] {
  const seeded = Array.from({ length: practice.reviews }, (_, index) => {
    // Starts at the specialist's id and wraps round the 25 samples. Specialist 3 begins with
    // sample 3, and index 22 leads back to sample 0. More than 25 reviews repeat samples.
    const [user, rating, comment] = comments[(id + index) % comments.length]!
    // Ids stay unique among specialists up to 100 seeded reviews each, since index 100 of
    // specialist 3 would be 400, the first id of specialist 4. The reviews are 3, 14, 25 and so on
    // days old, which puts the newest first.
    return { id: id * 100 + index, user, rating, comment, timestamp: Date.now() - (3 + index * 11) * day }
  })
  return [...Object.values(practice.newReviews ?? {}).reverse(), ...seeded]
}

/** The average of all stars, or 0 without a review. */
export function ratingOf(specialist: Specialist): number {
  const reviews = reviewsOf(specialist)
  // Dividing by 1 for an empty list gives 0 instead of `NaN`. The result isn't rounded: 5, 4 and 4
  // stars give 4.33.
  return reviews.reduce((sum, { rating }) => sum + rating, 0) / (reviews.length || 1)
}
