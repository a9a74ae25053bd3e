import { useState } from 'react'
import type { PointPack } from './pointPack'
import { usePrepaidPointPurchase } from './usePrepaidPointPurchase'

type Step = { at: 'cardPrompt' | 'confirmation' | 'completion'; pack: PointPack }

interface Options {
  pageName: string
  /** Whether the confirmation is still there after a purchase has failed. */
  afterFailure: 'stay' | 'close'
  onChosen: (pack: PointPack) => void
  /** The confirmation was left otherwise than by its buttons. */
  onDismissed?: (pack: PointPack) => void
}

/** From a tap on a pack to the completion. `PackDialogs` draws it. */
export function usePackFlow({ pageName, afterFailure, onChosen, onDismissed }: Options) {
  const { purchase, chargeLoading, needsCard } = usePrepaidPointPurchase({ pageName })
  const [step, setStep] = useState<Step>()
  const close = () => setStep(undefined)

  return {
    step,
    chargeLoading,
    close,
    choose(pack: PointPack, isCardRegistered: boolean) {
      onChosen(pack)
      setStep({ at: needsCard && !isCardRegistered ? 'cardPrompt' : 'confirmation', pack })
    },
    buy: (pack: PointPack) =>
      purchase(pack, {
        onBought: () => setStep({ at: 'completion', pack }),
        onFailed(news) {
          if (news) setStep({ at: 'confirmation', pack: news })
          else if (afterFailure === 'close') close()
        },
      }),
    dismiss(pack: PointPack) {
      if (chargeLoading) return
      onDismissed?.(pack)
      close()
    },
  }
}

export type PackFlow = ReturnType<typeof usePackFlow>
