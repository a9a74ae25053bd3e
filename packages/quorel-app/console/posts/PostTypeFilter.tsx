import { ScrollTag } from 'quorel-ui'
import { PostType } from '#/api/enumerations/posts'
import { useTranslator } from '#/i18n/useTranslator'

interface PostTypeFilterProps {
  /** None for all posts. */
  type?: PostType
  onFilter: (type?: PostType) => void
}

// Text posts have no tag of their own.
const types = [undefined, PostType.Video, PostType.Sound, PostType.Image]

/** A tap on the marked tag shows all posts again. */
export function PostTypeFilter({ type, onFilter }: PostTypeFilterProps) {
  const { t } = useTranslator('consolePosts')
  return (
    <ScrollTag
      tags={types.map((value) => ({ value, label: t(value ?? 'all') }))}
      value={type}
      onClick={(tapped) => onFilter(tapped === type ? undefined : tapped)}
    />
  )
}
