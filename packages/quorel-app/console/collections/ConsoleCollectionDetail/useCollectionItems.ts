import { useApolloClient } from '@apollo/client/react'
import { useState } from 'react'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useDelete } from '#/console/shared/useDelete'
import { useMessage, useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { type Ask, askerOf, refetch } from '#/shell/data/sendCharge'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { type ChargeOutcome, useCharge } from '#/shell/data/useCharge'
import { addToCollection } from './addToCollection'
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
  const { showError, withdraw } = useOwnMessages()
  const client = useApolloClient()
  const artistId = useConsoleArtistId()
  const [addingStep, setAddingStep] = useState<AddingStep>()

  const { charge } = useCharge(AddItemToCollectionDocument, {
    keyed: false,
    recover: isInCollection,
    // The end of it all is told below.
    elsewhere: () => null,
  })

  async function add(entry: Entry): Promise<ChargeOutcome<unknown>> {
    const result = await charge(entry)
    // Whoever has left the page needs the voucher all the same.
    if (result.outcome !== 'done' && result.outcome !== 'left') return result
    setAddingStep('signing')
    return { outcome: 'done', data: null }
  }

  /** True when the item is in. */
  async function onSelectItems(itemId: string) {
    const entry = { collectionId, itemId }
    withdraw()
    setAddingStep('adding')
    try {
      const result = await addToCollection({
        register: isNft ? await loadRegistration(itemId, artistId) : undefined,
        add: () => add(entry),
        remove: () => client.mutate({ mutation: RemoveItemFromCollectionDocument, variables: entry }),
        isInCollection: () => isInCollection(entry, askerOf(client)),
      })
      if (result.outcome === 'done') showMessage(t('consoleCollectionCreate:editMessage'))
      return !!(await settleCharge(result))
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
