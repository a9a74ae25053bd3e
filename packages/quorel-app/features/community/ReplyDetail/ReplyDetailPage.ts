import { page, perRecord } from '#/components/page'
import { ReplyDetailTemplate } from './ReplyDetailTemplate'
import { useReplyDetail } from './useReplyDetail'

export default perRecord(page(useReplyDetail, ReplyDetailTemplate))
