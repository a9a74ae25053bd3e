import { MembershipPlanInterval } from '#/api/enumerations/memberships'
import { PaymentMethod } from '#/api/enumerations/store'
import { BankAccountType } from '#/api/enumerations/users'
import type { SchemaBuilder } from '#/i18n/validation/validate'

const paymentEditSchema: SchemaBuilder = (joi) => ({ interval: joi.string() })
export const membershipPaymentEditForm = {
  schema: paymentEditSchema,
  defaultValues: { interval: MembershipPlanInterval.Year as MembershipPlanInterval },
}

const purchaseSchema: SchemaBuilder = (joi) => ({ interval: joi.string(), paymentMethod: joi.string() })
export const membershipPurchaseForm = {
  schema: purchaseSchema,
  defaultValues: {
    interval: MembershipPlanInterval.Year as MembershipPlanInterval,
    paymentMethod: PaymentMethod.CreditCard as PaymentMethod,
  },
}

export const bankFormDefaults = {
  bankName: '',
  branchName: '',
  branchCode: '',
  accountType: BankAccountType.Futsu as BankAccountType,
  accountNumber: '',
  accountHolderName: '',
}
