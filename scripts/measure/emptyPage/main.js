// The yardstick: the least that a page with our control kit can be.
import { QBtn, Quasar } from 'quasar'
import 'quasar/dist/quasar.css'
import { createApp, h } from 'vue'

createApp({ render: () => h(QBtn, { label: 'Continue' }) })
  .use(Quasar)
  .mount('#app')
