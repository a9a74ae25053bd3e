import { visits } from '../routes/addresses'
import { barriersOf } from '../routes/barriers'
import { walkRoutes } from '../routes/walk'

walkRoutes(visits, { inspect: barriersOf, isWalking: (account) => account !== 'fan' })
