import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { PostList } from '../PostList'
import type { useConsoleUnpublishedPosts } from './useConsoleUnpublishedPosts'

export function ConsoleUnpublishedPostsTemplate(props: ViewProps<typeof useConsoleUnpublishedPosts>) {
  const { t } = useTranslator('consoleUnpublishedPosts')
  return (
    <ConsolePage back={routes.ConsolePost} title={t('title')} margin hasConsoleFooter>
      <PostList {...props} emptyMessage={t('emptyPost')} />
    </ConsolePage>
  )
}
