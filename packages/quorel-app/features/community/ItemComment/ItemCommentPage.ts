import { page } from '#/components/page'
import { ItemCommentTemplate } from './ItemCommentTemplate'
import { useItemComment } from './useItemComment'

export default page(useItemComment, ItemCommentTemplate)
