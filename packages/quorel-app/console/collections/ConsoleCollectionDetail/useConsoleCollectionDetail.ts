import { useState } from 'react'
import { createPageHook, type ViewProps } from '#/components/page'
import { useWalletAttempt } from '#/components/wallet/useWalletAttempt'
import { useWalletConnection } from '#/components/wallet/useWalletConnection'
import { useItemSwitches } from '#/console/shared/items/useItemSwitches'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useDelete } from '#/console/shared/useDelete'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { usePagedList } from '#/shell/data/usePagedList'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { requestMetamaskAccount } from '#/shell/wallet/metamask'
import {
  ConsoleCollectionDetailDocument,
  type ConsoleCollectionDetailQuery,
  ConsoleCollectionExistsDocument,
  RemoveCollectionDocument,
} from './ConsoleCollectionDetail.generated'
import { useCollectionItems } from './useCollectionItems'

export type DetailCollection = NonNullable<ConsoleCollectionDetailQuery['collection']>

export const useConsoleCollectionDetail = createPageHook(() => {
  const { t } = useTranslator('consoleCollectionDetail')
  const { showMessage } = useMessage()
  const { router } = useRouteNavigation()
  const { collectionId = '' } = router.query
  const artistId = useConsoleArtistId()

  const variables = { id: collectionId }
  const entries = usePagedList({
    query: ConsoleCollectionDetailDocument,
    variables,
    list: (data) => data.collection?.collectionItems,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  const collection = useLoaded(entries, (data) => data.collection)
  const items = { paging: entries.paging, items: entries.items.flatMap(({ item }) => item ?? []) }
  const isNft = !!collection.data?.nft
  const { addingStep, ...itemActions } = useCollectionItems(collectionId, isNft)
  const [isSelecting, setSelecting] = useState(false)

  const hasWallet = !!entries.data?.artist?.cryptoWallet?.address
  const connectedText = t('connectedWallet')
  const connection = useWalletConnection({
    isArtist: true,
    refetch: entries.retry,
    connectedText,
    staysOpen: true,
  })
  const { attempt } = useWalletAttempt()
  const reconnect = () => attempt(() => requestMetamaskAccount().then(() => showMessage(connectedText)))

  const remove = useDelete(RemoveCollectionDocument, {
    question: { title: t('trashConfirmTitle'), content: t('trashConfirmDesc'), okText: t('delete') },
    success: t('deletedTheCollection'),
    record: ({ id }) => ({ __typename: 'Collection', id }),
    exists: async ({ id }, ask) => (await ask(ConsoleCollectionExistsDocument, { id })).collection,
    back: routes.ConsoleCollections,
  })

  return {
    state: { artistId, collectionId, collection, items, isNft, isSelecting, addingStep, connection },
    actions: {
      ...useItemSwitches(),
      ...itemActions,
      onEdit: () => router.push(generatePath(routes.ConsoleCollectionEdit, { collectionId })),
      onRemove: () => remove(variables),
      onAdd: () => (isNft && !hasWallet ? connection.open() : setSelecting(true)),
      onCloseSelection: () => setSelecting(false),
      onConnectMetamask: hasWallet ? reconnect : connection.connectMetamask,
    },
  }
})

export type ConsoleCollectionDetailProps = ViewProps<typeof useConsoleCollectionDetail>
