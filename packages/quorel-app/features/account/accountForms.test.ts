import { expect, test } from 'vitest'
import { passwordChangeSchema } from '#/components/credentials/PasswordChangeForm'
import { validate } from '#/i18n/validation/validate'
import { toProfileInputs } from './ProfileInputArtist/toProfileInputs'
import { signUpArtistSchema } from './SignUpArtist/SignUpArtistForm'

const forms = {
  'sign-up of an artist': {
    schema: signUpArtistSchema,
    accepted: {
      displayName: 'The Band',
      accountId: 'The_Band1',
      email: 'band@example.com',
      password: '12345678',
      invitationCode: '',
    },
  },
  'change of a password': {
    schema: passwordChangeSchema,
    accepted: { password: '123456', newPassword: '12345678', confirmNewPassword: '12345678' },
  },
}

const long = 'a'.repeat(31)

test.each<[keyof typeof forms, changed: object, refused: string[]]>([
  ['sign-up of an artist', { accountId: 'a'.repeat(20), invitationCode: '12345678' }, []],
  ['sign-up of an artist', { accountId: 'a'.repeat(21), password: long }, ['accountId', 'password']],
  [
    'sign-up of an artist',
    { accountId: 'the-band', invitationCode: '1234567' },
    ['accountId', 'invitationCode'],
  ],
  [
    'sign-up of an artist',
    { accountId: 'bänd', invitationCode: '123456789' },
    ['accountId', 'invitationCode'],
  ],
  ['change of a password', { newPassword: long, confirmNewPassword: long }, []],
  ['change of a password', { newPassword: '1234567', confirmNewPassword: '1234567' }, ['newPassword']],
  ['change of a password', { confirmNewPassword: '87654321' }, ['confirmNewPassword']],
])('%s with %o', (form, changed, refused) => {
  const { schema, accepted } = forms[form]
  const { failures } = validate(schema, { ...accepted, ...changed })
  expect(failures.map(({ path }) => path[0]).toSorted()).toEqual(refused)
})

test('an older account that sends a picture alone keeps the rest of its profile', () => {
  const nothing = { displayName: '', accountId: '', email: '', password: '', invitationCode: '' }
  const sent = toProfileInputs(nothing, { avatarPath: 'tmp/1', displayName: '', accountId: '' })
  expect(JSON.parse(JSON.stringify(sent))).toEqual({ avatarPath: 'tmp/1' })
})
