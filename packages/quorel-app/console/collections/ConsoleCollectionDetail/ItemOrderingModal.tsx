import { InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { NftCreateStepRow, NftCreateStepStatus } from '../NftCreateStepRow'
import type { AddingStep } from './useCollectionItems'

const { Creating, Completed } = NftCreateStepStatus

/** It can't be closed: two registrations at once would sign the same nonce. */
export function ItemOrderingModal({ step, isNft }: { step: AddingStep; isNft: boolean }) {
  const { t } = useTranslator('consoleItemCreate')
  return (
    <InformationModal
      open
      title={t('itemOrdering')}
      content={
        <div>
          <NftCreateStepRow
            heading={isNft ? 'STEP1' : undefined}
            step={{ status: step === 'adding' ? Creating : Completed, label: t('step1Description') }}
          />
          {isNft && (
            <NftCreateStepRow heading="STEP2" step={{ status: Creating, label: t('step2Description') }} />
          )}
        </div>
      }
    />
  )
}
