import { createPageHook } from '#/components/page'
import { useArrivalEvent } from '../useArrivalEvent'

export const useLotteryApplicationDetailCancelCompletion = createPageHook(() => {
  useArrivalEvent('preSaleLotteryCancel')
  return { state: {}, actions: {} }
})
