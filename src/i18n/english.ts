// Importing this file adds all English texts. Without it, only those of the login form are there.
import english from 'virtual:texts/en'
import { setEnglishTexts } from './texts'

setEnglishTexts(english)
