import { useApolloClient } from '@apollo/client/react'
import { useRef, useState } from 'react'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useDelete } from '#/console/shared/useDelete'
import { useMessage, useOwnErrors } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { type Ask, askerOf, refetch } from '#/shell/data/sendCharge'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { type Adding, addToCollection } from './addToCollection'
import {
  AddItemToCollectionDocument,
  ConsoleCollectionOfItemDocument,
  type AddItemToCollectionMutationVariables as Entry,
  RemoveItemFromCollectionDocument,
} from './ConsoleCollectionDetail.generated'

export type AddingStep = 'adding' | 'signing'

const isInCollection = async ({ collectionId, itemId }: Entry, ask: Ask) =>
  (await ask(ConsoleCollectionOfItemDocument, { itemId })).item?.collection?.id === collectionId

/** Fetched before the item is added: code that fails to arrive must not leave it without a voucher. */
async function loadRegistration(itemId: string, artistId: string) {
  const { registerItemVoucher, tokenUriOf } = await import('#/shell/wallet/registerItemVoucher')
  return () => registerItemVoucher({ itemId, artistId, tokenURI: tokenUriOf(itemId) })
}

/** Putting items into a collection and taking them out. */
export function useCollectionItems(collectionId: string, isNft: boolean) {
  const { t } = useTranslator('consoleCollectionDetail')
  const { showMessage } = useMessage()
  const { showError, withdrawErrors } = useOwnErrors()
  const client = useApolloClient()
  const artistId = useConsoleArtistId()
  const [addingStep, setAddingStep] = useState<AddingStep>()

  // A success after the artist has left comes back as `ignored`, but needs its voucher all the same.
  const addedIds = useRef(new Set<Entry['itemId']>())
  const { charge } = useCharge(AddItemToCollectionDocument, {
    keyed: false,
    recover: isInCollection,
    afterwards: (_, { itemId }) => addedIds.current.add(itemId),
  })

  async function add(entry: Entry): Promise<Adding> {
    const result = await charge(entry)
    if (!addedIds.current.delete(entry.itemId)) return result
    setAddingStep('signing')
    return { outcome: 'done' }
  }

  /** True when the item is in. */
  async function onSelectItems(itemId: string) {
    const entry = { collectionId, itemId }
    withdrawErrors()
    setAddingStep('adding')
    try {
      const result = await addToCollection({
        register: isNft ? await loadRegistration(itemId, artistId) : undefined,
        add: () => add(entry),
        remove: () => client.mutate({ mutation: RemoveItemFromCollectionDocument, variables: entry }),
        isInCollection: () => isInCollection(entry, askerOf(client)),
      })
      if (result.outcome === 'done') showMessage(t('consoleCollectionCreate:editMessage'))
      return settleCharge(result)
    } catch (error) {
      showError(error)
      return false
    } finally {
      setAddingStep(undefined)
      void refetch(client, { include: 'active' })
    }
  }

  const remove = useDelete(RemoveItemFromCollectionDocument, {
    question: {
      title: t('deleteItemFromCollectionModalTitle'),
      content: t('deleteItemFromCollectionModalContent'),
      okText: t('deleteItem'),
    },
    once: true,
    success: t('deletedItemFromCollectionSuccess'),
    exists: isInCollection,
  })

  return {
    addingStep,
    onSelectItems,
    onRemoveItemFromCollection: (itemId: string) => remove({ collectionId, itemId }),
  }
}
