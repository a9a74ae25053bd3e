import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useFailure } from '#/shell/data/useLoaded'
import { bootSupportChat, showSupportChat } from '#/shell/services/supportChat'
import { useAuth } from '#/shell/session/useAuth'
import { ConsoleAccountSettingDocument } from './ConsoleAccountSetting.generated'
import { consoleAccountEntries } from './consoleAccountEntries'

export const useConsoleAccountSetting = createPageHook(() => {
  const { user, isBoundWithSNS } = useAuth()
  const query = useQuery(ConsoleAccountSettingDocument, { variables: { artistId: useConsoleArtistId() } })
  const [holdsPayouts] = useState(!query.data)
  const entries = consoleAccountEntries({
    paymentType: query.data?.artist?.paymentType,
    isBoundWithSNS,
    holdsPayouts,
  })
  return {
    state: { entries, isAwaited: query.loading && !query.data, error: useFailure(query) },
    actions: {
      onInquire() {
        bootSupportChat(user)
        showSupportChat()
      },
    },
  }
})
