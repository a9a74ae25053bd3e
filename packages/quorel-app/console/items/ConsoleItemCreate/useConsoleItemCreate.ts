import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { ConsoleItemsDocument } from '#/api/operations/console-items.generated'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { useCharge } from '#/shell/data/useCharge'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type ItemFormValues, isCreatable } from '../itemForm/itemFormValues'
import { toCreateItemInput } from '../itemForm/itemInputs'
import { CreateAcceptedItemDocument } from './ConsoleItemCreate.generated'

const newestItems = async (ask: Ask) => itemsOf((await ask(ConsoleItemsDocument, {})).artistItems)

export const useConsoleItemCreate = createPageHook(() => {
  const { t } = useTranslator('consoleItemCreate')
  const { showMessage } = useMessage()
  const { resourceType } = useRouteNavigation().router.query
  const artistId = useConsoleArtistId()
  const client = useApolloClient()
  // An older item may have the same title, and must not pass for the new one after a lost answer.
  const olderIds = useRef<string[]>(undefined)

  const { charge } = useCharge(CreateAcceptedItemDocument, {
    keyed: false,
    recover: async ({ inputs }, ask) =>
      (await newestItems(ask)).find(
        ({ id, title }) => title === inputs?.title && !olderIds.current?.includes(id),
      ),
    // Also for an artist who has gone back meanwhile.
    afterwards: () => showMessage(t('createdItemSuccessful')),
  })

  async function onSubmit(values: ItemFormValues) {
    olderIds.current ??= (await newestItems(askerOf(client, true))).map(({ id }) => id)
    return charge({ inputs: toCreateItemInput(values, artistId) })
  }

  return {
    state: { resourceType: isCreatable(resourceType) ? resourceType : undefined },
    actions: { onSubmit },
  }
})
