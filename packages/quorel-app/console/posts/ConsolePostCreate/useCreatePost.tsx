import { useApolloClient } from '@apollo/client/react'
import { useCreation } from '#/console/shared/useCreation'
import { MessageLink } from '#/i18n/MessageLink'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import type { CreatePostInput } from '#/schema/types.generated'
import { isToCome } from '#/shell/data/clock'
import { itemsOf } from '#/shell/data/connection'
import { askerOf } from '#/shell/data/sendCharge'
import { setInputPostOptions } from '#/shell/device/preferences'
import { routes } from '#/shell/navigation/routes'
import { reportError } from '#/shell/services/crashReporting'
import { CreatePostDocument, NewestPostsDocument } from './ConsolePostCreate.generated'

const report = (error: unknown) => void reportError(error, 'consolePostCreate')

/** Sends a post once, and says so wherever the artist is by then. */
export function useCreatePost() {
  const { t } = useTranslator('consolePostCreate')
  const { showMessage } = useMessage()
  const client = useApolloClient()

  async function newestPosts() {
    const { artist } = await askerOf(client, true)(NewestPostsDocument)
    return [...itemsOf(artist?.published), ...itemsOf(artist?.scheduled)]
  }

  const create = useCreation(CreatePostDocument, {
    newest: newestPosts,
    matches: ({ content, resourceType }, { inputs }) =>
      content?.trim() === inputs.content?.trim() && resourceType === inputs.resourceType,
    afterwards({ inputs }) {
      const toScheduled = <MessageLink href={routes.ConsoleUnpublishedPosts}>{t('display')}</MessageLink>
      if (isToCome(inputs.publishedAt ? Date.parse(inputs.publishedAt) : null))
        showMessage(t('completePostReserve'), 'success', toScheduled)
      else showMessage(t('completePost'))
      setInputPostOptions({ withTwitter: !!inputs.withTwitter }).catch(report)
    },
  })

  return async (inputs: CreatePostInput) => {
    const result = await create({ inputs })
    if ('error' in result) report(result.error)
    return result
  }
}
