import type { SchemaBuilder } from '#/i18n/validation/validate.ts'
import type { BankAccountType, MembershipPlanInterval, PaymentMethod } from '#/schema/types.generated.ts'

const paymentEditSchema: SchemaBuilder = (joi) => ({ interval: joi.string() })
export const membershipPaymentEditForm = {
  schema: paymentEditSchema,
  defaultValues: { interval: 'year' as MembershipPlanInterval },
}

const purchaseSchema: SchemaBuilder = (joi) => ({ interval: joi.string(), paymentMethod: joi.string() })
export const membershipPurchaseForm = {
  schema: purchaseSchema,
  defaultValues: {
    interval: 'year' as MembershipPlanInterval,
    paymentMethod: 'credit_card' as PaymentMethod,
  },
}

export const bankFormDefaults = {
  bankName: '',
  branchName: '',
  branchCode: '',
  accountType: 'futsu' as BankAccountType,
  accountNumber: '',
  accountHolderName: '',
}
