import { page } from '#/components/page'
import { TutorialTemplate } from './TutorialTemplate'
import { useTutorial } from './useTutorial'

export default page(useTutorial, TutorialTemplate)
