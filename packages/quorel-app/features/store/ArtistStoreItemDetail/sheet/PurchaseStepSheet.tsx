import { Fade } from 'quorel-ui'
import { type ComponentType, useState } from 'react'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { AffiliateConversionTag } from './AffiliateConversionTag'
import { DeliveryAddressStep, PaymentCreateStep, SmsVerificationStep, StoreUserInfoStep } from './formSteps'
import { OrderConfirmationStep } from './OrderConfirmationStep'
import { PurchaseCompletionStep } from './PurchaseCompletionStep'
import type { Order, PurchaseStep, StepProps } from './steps'

const steps: Record<PurchaseStep, ComponentType<StepProps>> = {
  ITEM_DETAIL: OrderConfirmationStep,
  USER_INFO: StoreUserInfoStep,
  DELIVERY_INFO: DeliveryAddressStep,
  PAYMENT_CREATE: PaymentCreateStep,
  SMS_VERIFICATION: SmsVerificationStep,
  COMPLETION: PurchaseCompletionStep,
}

const breakpoints = [0, 0.9]

/** Confirms an order, and collects on the way what the item needs of its buyer. */
export default function PurchaseStepSheet({ open, ...order }: Order & { open: boolean }) {
  const [step, setStep] = useState<PurchaseStep>('ITEM_DETAIL')
  const onBack = () => setStep('ITEM_DETAIL')

  // Every opening starts at the confirmation, also when a form was saved after the sheet had gone.
  const [wasOpen, setWasOpen] = useState(open)
  if (open !== wasOpen) {
    setWasOpen(open)
    if (open) onBack()
  }

  const Step = steps[step]
  return (
    <>
      <BottomSheetModal
        open={open}
        onClose={order.onClose}
        breakpoints={breakpoints}
        swipeToClose={false}
        canDismiss={!order.ordering}
      >
        <Fade key={step} in timeout={250}>
          <Step
            {...order}
            onNextStep={setStep}
            onBack={onBack}
            onClose={() => !order.ordering && order.onClose()}
          />
        </Fade>
      </BottomSheetModal>
      <AffiliateConversionTag isCompleted={open && step === 'COMPLETION'} />
    </>
  )
}
