import { accounts } from '../../accounts.ts'
import type { Store } from '../store.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { requireUser } from './shared.ts'

function isRecordComplete(user?: Row<'User'>) {
  const { postalCode, prefecture, city, line1 } = user?.address ?? {}
  const person = [user?.fullName, user?.birthday, user?.gender, user?.isPhoneNumberVerified]
  return [...person, postalCode, prefecture, city, line1].every(Boolean)
}

const owesRecord = (patron: Row<'Patron'>, store: Store) =>
  !!patron.isPersonalInformationRequired && !isRecordComplete(store.get('User', patron.userId))

/** Whether a user keeps their items from the one who asks. */
export const hidesItems = (userId: string | null | undefined, { store, viewer }: Context) =>
  userId !== viewer.id && !!store.get('User', userId)?.settings?.privacy?.item

const oauthTokenMark = (userId: string, providerId?: string | null) => `token ${userId} ${providerId}`

export const personalData: Resolvers = {
  User: {
    email: (user) => accounts.get(user.id)?.email ?? user.email,
    isMembershipPersonalInformationRequired: (user, _, { store }) =>
      !!store.find('Patron', (patron) => patron.userId === user.id && owesRecord(patron, store)),
  },

  Patron: {
    isPersonalInformationRequired: (patron, _, { store }) => owesRecord(patron, store),
  },

  Mutation: {
    saveOauthToken(_, { inputs: { providerId, oauthToken } }, context) {
      const user = requireUser(context)
      if (oauthToken) context.store.marks.add(oauthTokenMark(user.id, providerId))
      return user
    },
    removeOauthToken(_, { providerId }, context) {
      const user = requireUser(context)
      context.store.marks.delete(oauthTokenMark(user.id, providerId))
      return user
    },
  },
}
