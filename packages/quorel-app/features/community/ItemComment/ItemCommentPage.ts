import { page, perRecord } from '#/components/page'
import { ItemCommentTemplate } from './ItemCommentTemplate'
import { useItemComment } from './useItemComment'

export default perRecord(page(useItemComment, ItemCommentTemplate))
