import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { PostCreateButton } from '#/console/shared/TypeSelectModal'
import { useTranslator } from '#/i18n/useTranslator'
import { PostList } from '../PostList'
import type { useConsolePost } from './useConsolePost'

export function ConsolePostTemplate(props: ViewProps<typeof useConsolePost>) {
  const { t } = useTranslator('consolePosts')
  return (
    <ConsolePage menu margin>
      <PostList {...props} heading={t('postManagement')} emptyMessage={t('emptyPost')} />
      <PostCreateButton />
    </ConsolePage>
  )
}
