import { useState } from 'react'
import { serviceFailure } from '#/shell/data/serviceFailure'

/** Follows a comment on its way. Once stored it is `sentId`; when no answer comes, the list tells if it arrived. */
export function useSending(refetch: () => Promise<unknown>) {
  const [sentId, setSentId] = useState<string>()
  async function follow(sending: Promise<string | undefined>) {
    try {
      setSentId(await sending)
    } catch (error) {
      if (!serviceFailure(error).answered) refetch().catch(() => {})
      throw error
    }
  }
  return { sentId, follow }
}

/** Whoever deletes what another window has deleted has what they want. */
export async function deleteOrFindGone(deleting: Promise<unknown>, refetch: () => Promise<unknown>) {
  try {
    await deleting
  } catch (error) {
    if (serviceFailure(error).code !== 'NOT_FOUND') throw error
    await refetch()
  }
}
