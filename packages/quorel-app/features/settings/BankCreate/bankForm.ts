import { BankAccountType } from '#/api/enumerations/users'
import type { Bank } from '#/components/personalInfo/bankSummary'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'

export const bankCreateSchema: SchemaBuilder = (joi) => {
  const told = (name: string) => ({ 'string.pattern.base': translateLabel(`bankCreate.${name}Pattern`) })
  const digits = (name: string, count: number) =>
    joi.digits().length(count).pattern(/^\d+$/).messages(told(name))
  return {
    bankName: joi.string(),
    branchName: joi.string(),
    branchCode: digits('branchCode', 3),
    accountType: joi.string(),
    accountNumber: digits('accountNumber', 7),
    accountHolderName: joi
      .string()
      .pattern(/^[ァ-ヴ]+$/)
      .messages(told('accountHolderName')),
  }
}

export const bankFormDefaults = {
  bankName: '',
  branchName: '',
  branchCode: '',
  accountType: BankAccountType.Futsu as BankAccountType,
  accountNumber: '',
  accountHolderName: '',
}

export type BankValues = typeof bankFormDefaults

export const toBankValues = (bank?: Bank | null) =>
  Object.fromEntries(
    Object.entries(bankFormDefaults).map(([name, empty]) => [
      name,
      bank?.[name as keyof BankValues] ?? empty,
    ]),
  ) as BankValues
