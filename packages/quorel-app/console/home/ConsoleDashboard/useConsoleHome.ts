import { useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { ArtistThreadChannelOrderBy } from '#/api/enumerations/community'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { DateFormatter } from '#/i18n/formats'
import { itemsOf } from '#/shell/data/connection'
import { useLoaded } from '#/shell/data/useLoaded'
import { bootSupportChat, showSupportChat } from '#/shell/services/supportChat'
import { useCurrentUser } from '#/shell/session/session'
import { ConsoleHomeDocument } from './ConsoleHome.generated'

export const useConsoleHome = createPageHook(() => {
  const { user } = useCurrentUser()
  const artistId = useConsoleArtistId()
  const [openedAt] = useState(DateFormatter.now)
  const query = useQuery(ConsoleHomeDocument, {
    variables: { inputs: { artistId, options: { orderBy: ArtistThreadChannelOrderBy.CreatedAt } }, limit: 1 },
  })
  const home = useLoaded(query, (data) => ({
    artist: data.artist,
    events: itemsOf(data.artistEvents),
    tips: {
      itemCleared: !!data.artistItems?.edges?.length,
      postCleared: !!data.artist?.posts?.edges?.length,
      threadCleared: !!data.artistThreadChannels?.edges?.length,
    },
  }))
  return {
    // Stored figures don't claim to be of now.
    state: { artistId, home, updatedAt: query.loading || query.error ? '' : openedAt },
    actions: {
      onInquiry() {
        bootSupportChat(user)
        showSupportChat()
      },
    },
  }
})
