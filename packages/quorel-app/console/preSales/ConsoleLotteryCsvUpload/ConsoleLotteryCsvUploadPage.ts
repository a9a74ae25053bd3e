import { page } from '#/components/page'
import { ConsoleLotteryCsvUploadTemplate } from './ConsoleLotteryCsvUploadTemplate'
import { useConsoleLotteryCsvUpload } from './useConsoleLotteryCsvUpload'

export default page(useConsoleLotteryCsvUpload, ConsoleLotteryCsvUploadTemplate)
