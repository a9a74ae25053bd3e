import { page } from '#/components/page'
import { ReplyDetailTemplate } from './ReplyDetailTemplate'
import { useReplyDetail } from './useReplyDetail'

export default page(useReplyDetail, ReplyDetailTemplate)
