import { useEffect } from 'react'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isAffiliateTagShown } from '#/shell/config/tenantTraits'

type Settings = typeof runtimeConfig.affiliate

declare global {
  interface Window {
    /** Brought by the network's action script. */
    fpcAction?: (scriptId: string) => { groupAction: (...values: unknown[]) => void }
  }
}

function addScript(id: string, src: string, prepare: (script: HTMLScriptElement) => void) {
  const script = Object.assign(document.createElement('script'), { id, src })
  prepare(script)
  return document.head.appendChild(script)
}

/** Lets the network keep its cookie of the advertisement that led here. */
export function reportVisit({ host, advertiserId, groupId, visitIdPrefix }: Settings) {
  const id = `${visitIdPrefix}${advertiserId}${Date.now()}`
  return addScript(id, `//${host}/fpc/cookie_js.php?scriptId=${encodeURIComponent(id)}`, ({ dataset }) =>
    Object.assign(dataset, { uqid: advertiserId, gid: groupId }),
  )
}

/** Tells the network of one order, and nothing of the order or its buyer. */
export function reportConversion({ host, advertiserId, groupId, actionIdPrefix }: Settings) {
  const id = `${actionIdPrefix}${Date.now()}`
  const { af, uid, uid2, pid, amount } = { af: '', uid: '', uid2: '', pid: '', amount: '' }
  return addScript(id, `//${host}/ac/action_js.php`, (script) =>
    script.addEventListener('load', () =>
      window.fpcAction?.(id).groupAction(groupId, af, [uid, uid2], pid, amount, advertiserId),
    ),
  )
}

/** The ad network's tag of the platform's own store. A build without its settings has none. */
export function AffiliateConversionTag({ isCompleted }: { isCompleted: boolean }) {
  useEffect(() => {
    const settings = runtimeConfig.affiliate
    if (!isAffiliateTagShown() || !settings.host || !settings.advertiserId || !settings.groupId) return
    // The element stays: the script looks for it, and may arrive after the sheet has closed.
    if (isCompleted) reportConversion(settings)
    else reportVisit(settings)
  }, [isCompleted])
  return null
}
