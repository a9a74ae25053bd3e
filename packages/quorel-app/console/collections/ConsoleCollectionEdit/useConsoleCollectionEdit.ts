import { useMutation, useQuery } from '@apollo/client/react'
import { useRef, useState } from 'react'
import { createPageHook } from '#/components/page'
import { useOwnRecord } from '#/console/shared/useConsoleArtistId'
import { errorToMessage } from '#/i18n/errorToMessage'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { useLocationLeft, useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type CollectionValues, toUpdateInput } from '../collectionForm/collectionValues'
import { shownNftSetting } from '../shownNftSetting'
import { ConsoleCollectionEditDocument, UpdateCollectionDocument } from './ConsoleCollectionEdit.generated'

export const useConsoleCollectionEdit = createPageHook(() => {
  const { t } = useTranslator('firebase')
  const { collectionId = '' } = useRouteNavigation().router.query
  const own = useOwnRecord()
  const collection = useLoaded(
    useQuery(ConsoleCollectionEditDocument, { variables: { id: collectionId } }),
    (data) => own(data.collection),
  )
  const [update] = useMutation(UpdateCollectionDocument)
  const isNft = !!shownNftSetting(collection.data)

  const [progress, setProgress] = useState<{ error?: string }>()
  const isProgressShown = useRef(false)
  function showProgress(next: typeof progress) {
    isProgressShown.current = !!next
    setProgress(next)
  }
  const onCloseProgress = () => showProgress(undefined)
  useLocationLeft(onCloseProgress)

  async function onSubmit(values: CollectionValues) {
    if (isNft) showProgress({})
    try {
      await update({ variables: { input: toUpdateInput(collectionId, values) } })
    } catch (error) {
      // Also when the dialog was closed meanwhile, the failure must be told.
      if (!isProgressShown.current) throw error
      showProgress({ error: errorToMessage(t, error) })
      return false
    }
    onCloseProgress()
    return true
  }

  return { state: { collectionId, collection, isNft, progress }, actions: { onSubmit, onCloseProgress } }
})
