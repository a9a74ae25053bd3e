import { page, perRecord } from '#/components/page'
import { PostDetailTemplate } from './PostDetailTemplate'
import { usePostDetail } from './usePostDetail'

export default perRecord(page(usePostDetail, PostDetailTemplate))
