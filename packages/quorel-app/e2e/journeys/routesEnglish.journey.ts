import { visits } from '../routes/addresses'
import { walkRoutes } from '../routes/walk'

// A name that has no place to break must widen no page.
walkRoutes(visits, { language: 'en-US', name: 'W'.repeat(120) })
