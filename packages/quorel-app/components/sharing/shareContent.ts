import { Share, type ShareOptions } from '@capacitor/share'
import { useCodeAhead } from '#/components/codeAhead'
import { i18n } from '#/i18n/translations'
import { needUnit } from '#/shell/navigation/chunkRecovery'
import { useShareLink } from './appAddresses'
import { copyText } from './clipboard'

const cancellations = ['Share canceled', 'Abort due to cancellation of share.']

// Every browser has words of its own for it, but one name.
const isCancelled = (error: unknown) =>
  error instanceof Error && (error.name === 'AbortError' || cancellations.includes(error.message))

/** Opens the share sheet; settles when it has closed, with false when the user shared nothing. */
export async function shareContent(content: ShareOptions) {
  // Most desktop browsers have no share sheet; there the user gets the link.
  if (content.url && !(await needUnit(() => Share.canShare())).value) {
    await copyText(content.url, i18n.t('frame:linkCopied'))
    return true
  }
  try {
    await Share.share(content)
    return true
  } catch (error) {
    if (!isCancelled(error)) throw error
    return false
  }
}

/** Shares the page of a path. */
export function useShare(path: string) {
  const getShareLink = useShareLink({ path })
  useCodeAhead(() => Share.canShare())
  return async ({ title, text }: Pick<ShareOptions, 'title' | 'text'>) =>
    shareContent({ title, text, url: await getShareLink(), dialogTitle: title })
}
