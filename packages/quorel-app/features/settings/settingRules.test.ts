import { expect, test } from 'vitest'
import { fixture } from '#/api/fixture'
import type { UserSettingFragment } from '#/api/fragments/users.generated'
import { personalInfoDefaultValues, personalInfoSchema } from '#/components/personalInfo/personalInfoValues'
import { validate } from '#/i18n/validation/validate'
import { bankCreateSchema, toBankValues } from './BankCreate/bankForm'
import { deactivationDefaultValues, deactivationSchema } from './DeactivationConfirm/deactivationForm'
import { emailChangeSchema } from './EmailSetting/EmailSettingTemplate'
import { shownGroups, storedFlag } from './NotificationSettings/notificationSettingGroups'

const bank = { bankName: 'みどり', branchName: '渋谷', branchCode: '011', accountNumber: '0123456' }

const forms = {
  personal: [personalInfoSchema, personalInfoDefaultValues],
  bank: [bankCreateSchema, { ...toBankValues(), ...bank, accountHolderName: 'ヤマダヴァン' }],
  email: [emailChangeSchema, { email: 'a@example.com', password: '123456' }],
  leaving: [deactivationSchema, deactivationDefaultValues],
} as const

test.each<[keyof typeof forms, changed: object, refused: string]>([
  ['personal', {}, ''],
  [
    'personal',
    { isMembershipPersonalInformationRequired: true },
    'birthday city fullName gender line1 phoneNumber postalCode prefecture',
  ],
  ['personal', { birthday: '2001/02/03', postalCode: '0600001', fullName: 'あ'.repeat(50) }, ''],
  [
    'personal',
    { postalCode: '150-001', fullName: 'あ'.repeat(51), phoneNumber: '1'.repeat(16) },
    'fullName phoneNumber postalCode',
  ],
  ['bank', {}, ''],
  ['bank', { branchCode: '01a', accountNumber: '012345' }, 'accountNumber branchCode'],
  ['bank', { accountHolderName: 'ヤマダ　タロウ' }, 'accountHolderName'],
  ['bank', { accountHolderName: 'マリー' }, 'accountHolderName'],
  ['bank', { accountHolderName: 'ﾔﾏﾀﾞ' }, 'accountHolderName'],
  ['email', { password: 'a'.repeat(31) }, ''],
  ['email', { password: '12345' }, 'password'],
  ['leaving', { reasonNumber: '8' }, 'otherReason'],
  ['leaving', { reasonNumber: '8', otherReason: '引っ越し' }, ''],
])('the %s form with %j refuses "%s"', (form, changed, refused) => {
  const [schema, accepted] = forms[form]
  const { failures } = validate(schema, { ...accepted, ...changed })
  expect([...new Set(failures.map(({ path }) => path[0]))].sort().join(' ')).toBe(refused)
})

test('notifications are offered for the modules that are on, and those of artists to artists', () => {
  const offered = (...given: Parameters<typeof shownGroups>) =>
    shownGroups(...given).map(({ label, rows }) => `${label} ${rows.length}`)
  expect(offered({}, false)).toEqual(['postLabel 2', 'missionLabel 2', 'announce 1'])
  expect(offered({ thread: true }, true)).toEqual([
    'postLabel 3',
    'missionLabel 2',
    'threadLabel 3',
    'membershipLabel 1',
    'announce 1',
  ])
})

test('a notification that the service leaves out is off, not unknown', () => {
  const owner = fixture<UserSettingFragment>({ settings: { notifications: { post: null } } })
  expect(storedFlag(owner, 'post_newPost', 'push')).toBe(false)
})
