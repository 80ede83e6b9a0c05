// Whoever imports this file has all English texts, not only those of the login form.
import english from 'virtual:texts/en'
import { completeEnglish } from './texts'

completeEnglish(english)
