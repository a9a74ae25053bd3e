import { createRoot } from 'react-dom/client'
import { startUp } from './shell/start/startUp.ts'

startUp()
createRoot(document.getElementById('root')!).render(<main />)
