import { Suspense, useEffect } from 'react'
import { PageMeta } from '#/components/layout/PageMeta'
import { onDemand, type ViewProps } from '#/components/page'
import { TabPanels } from '#/components/tabs/TabPanels'
import { SerialNumberSelect } from './SerialNumberSelect'
import type { useTradeRequestWizard } from './useTradeRequestWizard'

const ItemSelect = onDemand(() => import('./TradeRequestProvidableItemSelect'))
const DetailSelect = onDemand(() => import('./TradeItemDetailSelect'))
const Confirm = onDemand(() => import('./TradeRequestConfirm'))

// By step: the code that the next tap may need.
const upcoming = [ItemSelect, DetailSelect, Confirm]

export function SerialNumberSelectTemplate(props: ViewProps<typeof useTradeRequestWizard>) {
  const { state, onNext, onBack } = props
  useEffect(() => void upcoming[state.step]?.prepare(), [state.step])
  return (
    <Suspense>
      <PageMeta />
      <TabPanels value={state.step}>
        <SerialNumberSelect holding={state.theirs} onNext={onNext} onBack={onBack} />
        <ItemSelect {...props} />
        <DetailSelect {...props} />
        <SerialNumberSelect holding={state.own} onNext={onNext} onBack={onBack} />
        <Confirm {...props} />
      </TabPanels>
    </Suspense>
  )
}
