import { page } from '#/components/page'
import { CustomProfileEditWallPaperTemplate } from './CustomProfileEditWallPaperTemplate'
import { useCustomProfileEditWallPaper } from './useCustomProfileEditWallPaper'

export default page(useCustomProfileEditWallPaper, CustomProfileEditWallPaperTemplate)
