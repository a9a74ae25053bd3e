import { useQuery } from '@apollo/client/react'
import { canonicalStringify } from '@apollo/client/utilities'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type ThreadValues, toThreadInputs, toThreadValues } from '../threadForm/threadValues'
import { ThreadEditDocument, UpdateArtistThreadChannelDocument } from './ThreadEdit.generated'

export const useThreadEdit = createPageHook(() => {
  const { t } = useTranslator('threadCreate')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const { threadId = '', artistId = runtimeConfig.artistId } = router.query
  const query = useQuery(ThreadEditDocument, { variables: { artistThreadChannelId: threadId, artistId } })
  const { data, error } = useLoaded(query)
  const record = useLoaded(query, (data) => data.artistThreadChannel)
  const thread = record.data
  const backPage = generatePath(routes.ArtistThreadDetail, { threadId })

  async function onEditThread(values: ThreadValues) {
    const inputs = toThreadInputs(values)
    if (canonicalStringify(inputs) === canonicalStringify(toThreadInputs(toThreadValues(thread))))
      return router.goBack(backPage)
    await query.client.mutate({
      mutation: UpdateArtistThreadChannelDocument,
      variables: { updateArtistThreadChannelId: threadId, inputs },
    })
    if (router.isHere()) router.goBack(backPage)
    showMessage(t('updateComplete'))
  }

  return {
    state: {
      record,
      artistId: thread?.artist?.id,
      isMember: data && !!data.artist?.patron,
      user: data?.user,
      error,
      backPage,
    },
    actions: { onEditThread },
  }
})
