import { useQuery } from '@apollo/client/react'
import { useEffect, useState } from 'react'
import { ArtistThreadChannelOrderBy } from '#/api/enumerations/community'
import { ArtistThreadsDocument, CreateArtistThreadChannelDocument } from '#/api/operations/threads.generated'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { now } from '#/shell/data/clock'
import { itemsOf } from '#/shell/data/connection'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { getAcceptCommunityNote, setAcceptCommunityNote } from '#/shell/device/preferences'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type ThreadValues, toThreadInputs } from '../threadForm/threadValues'
import { ThreadCreateDocument } from './ThreadCreate.generated'

export const useThreadCreate = createPageHook(() => {
  const { t } = useTranslator('threadCreate')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const artistId = useArtistId()
  const query = useQuery(ThreadCreateDocument, { variables: { id: artistId } })
  const { data, error } = useLoaded(query)
  const backPage = generatePath(routes.ArtistThreads, { artistId })

  const [openCommunityNote, setOpenCommunityNote] = useState(false)
  useEffect(() => {
    void getAcceptCommunityNote().then(({ value }) => setOpenCommunityNote(!value))
  }, [])

  async function onAcceptCommunityNote({ accept }: { accept: boolean }) {
    if (accept) await setAcceptCommunityNote('true')
    setOpenCommunityNote(false)
  }

  const [openedAt] = useState(now)
  const { charge } = useCharge(CreateArtistThreadChannelDocument, {
    keyed: false,
    next: routes.ArtistThreads,
    async recover({ inputs }, ask) {
      const newestFirst = { artistId, options: { orderBy: ArtistThreadChannelOrderBy.CreatedAt } }
      const { artistThreadChannels } = await ask(ArtistThreadsDocument, { artistId, inputs: newestFirst })
      const createArtistThreadChannel = itemsOf(artistThreadChannels).find(
        ({ name, description, createdAt }) =>
          name === inputs.name && description === inputs.description && (createdAt ?? 0) > openedAt,
      )
      return createArtistThreadChannel && { createArtistThreadChannel }
    },
    elsewhere: () => null,
    afterwards: () => showMessage(t('postComplete')),
  })

  async function onCreateThread(values: ThreadValues) {
    const inputs = { ...toThreadInputs(values), artistId, isPremium: values.isPremium }
    const result = await charge({ inputs }, () => router.goBack(backPage))
    if ('error' in result) throw result.error
  }

  return {
    state: {
      artistId,
      isMember: data && !!data.artist?.patron,
      user: data?.user,
      error,
      backPage,
      openCommunityNote,
    },
    actions: { onCreateThread, onAcceptCommunityNote },
  }
})
