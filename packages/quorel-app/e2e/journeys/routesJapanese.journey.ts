import { visits } from '../routes/addresses'
import { barriersOf } from '../routes/barriers'
import { walkRoutes } from '../routes/walk'

walkRoutes(visits, { language: 'ja-JP', inspect: barriersOf })
