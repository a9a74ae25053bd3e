import { page } from '#/components/page'
import { PostDetailTemplate } from './PostDetailTemplate'
import { usePostDetail } from './usePostDetail'

export default page(usePostDetail, PostDetailTemplate)
