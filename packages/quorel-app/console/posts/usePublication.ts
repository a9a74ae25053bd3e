import { useApolloClient } from '@apollo/client/react'
import { useEffect } from 'react'
import { PostStatus } from '#/api/enumerations/posts'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import { isPast, useMoments } from '#/shell/data/clock'
import { askerOf } from '#/shell/data/sendCharge'
import { PostPublicationDocument } from './postPublication.generated'

const askingInterval = 15_000

/** Asks for scheduled posts whose time has come, until the service has published them. */
export function usePublication(posts: readonly PostBoxFragment[]) {
  const client = useApolloClient()
  const scheduled = posts.filter(({ status }) => status === PostStatus.Scheduled)
  useMoments(scheduled.map(({ publishedAt }) => publishedAt))
  const dueIds = scheduled.flatMap(({ id, publishedAt }) => (isPast(publishedAt) ? id : [])).join()

  useEffect(() => {
    if (!dueIds) return
    function ask() {
      for (const postId of dueIds.split(','))
        askerOf(client)(PostPublicationDocument, { postId }).catch(() => {})
    }
    ask()
    const timer = setInterval(ask, askingInterval)
    return () => clearInterval(timer)
  }, [client, dueIds])
}
