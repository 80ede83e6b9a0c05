// The smallest possible Quasar app, with which `npm run measure` compares the real one.
import { QBtn, Quasar } from 'quasar'
import 'quasar/dist/quasar.css'
import { createApp, h } from 'vue'

createApp({ render: () => h(QBtn, { label: 'Continue' }) })
  .use(Quasar)
  .mount('#app')
