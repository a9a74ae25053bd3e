import { page } from '#/components/page'
import { PostVideoDetailModalTemplate } from './PostVideoDetailModalTemplate'
import { usePostVideoDetailModal } from './usePostVideoDetailModal'

export default page(usePostVideoDetailModal, PostVideoDetailModalTemplate)
