import { createPageHook } from '#/components/page'
import { useArrivalEvent } from '../useArrivalEvent'

export const useLotteryCompletion = createPageHook(() => {
  useArrivalEvent('preSaleLotteryApply')
  return { state: {}, actions: {} }
})
