import { useQuery } from '@apollo/client/react'
import { useEffect, useState } from 'react'
import { CreateArtistThreadChannelDocument } from '#/api/operations/threads.generated'
import { useArtistId } from '#/components/layout/useArtistTab'
import { createPageHook } from '#/components/page'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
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

  async function onCreateThread(values: ThreadValues) {
    const inputs = { ...toThreadInputs(values), artistId, isPremium: values.isPremium }
    await query.client.mutate({ mutation: CreateArtistThreadChannelDocument, variables: { inputs } })
    if (router.isHere()) router.goBack(backPage)
    showMessage(t('postComplete'))
  }

  return {
    state: {
      artistId,
      isMember: !!data?.artist?.patron,
      user: data?.user,
      error,
      backPage,
      openCommunityNote,
    },
    actions: { onCreateThread, onAcceptCommunityNote },
  }
})
