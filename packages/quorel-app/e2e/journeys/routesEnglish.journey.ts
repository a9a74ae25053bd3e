import { visits } from '../routes/addresses'
import { walkRoutes } from '../routes/walk'

walkRoutes(visits, { language: 'en-US' })
