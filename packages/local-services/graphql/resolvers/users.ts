/*
 * Serves a user's own account: sign-up, verification, profile, settings, devices, blocks and
 * payment card, along with the lists that hang on a user. A user lives in two places, as an
 * account of the identity service and as a row in the store, tied by the same id; changes to name
 * or picture are copied from the row to the account. Mutations on an existing user start by
 * requiring the signed-in user, whose row they then change in place. Checks that can refuse, such
 * as a taken email or account ID, come before the writes they guard.
 */
import { accounts, addPasswordAccount, findByEmail, isGuest } from '../../accounts.ts'
import { findCard } from '../../cards/cardService.ts'
import { sendCode, takeCode } from '../codes.ts'
import { failure, type Words, words } from '../failures.ts'
import { page } from '../pages.ts'
import { newUser } from '../seeds/artists.ts'
import type { Context, Resolvers, Row } from '../types.ts'
import { cardRefused } from './cards.ts'
import { handOverCart } from './cartLines.ts'
import { holdings } from './holdings.ts'
import { hidesItems } from './personalData.ts'
import { assignSent, currentUser, isBlocked, newest, requireUser } from './shared.ts'
import { uploadedImage } from './uploads.ts'

/**
 * Checked with satisfies rather than annotated, so the keys stay known and isFree accepts only
 * these two fields.
 */
const takenTexts = {
  email: ['このメールアドレスは既に使われています。', 'This email address is already in use.'],
  accountId: ['このアカウントIDは既に使われています。', 'This account ID is already in use.'],
} satisfies Record<string, Words>

/**
 * Returns nothing when the value is free and throws when it is taken, so call it before writing.
 * The field's name also goes into the details, where a form can find the input to mark.
 */
export function isFree(taken: boolean, field: keyof typeof takenTexts) {
  if (taken) {
    const message = words(...takenTexts[field])
    throw failure(`${field} is taken.`, {
      errorCode: 'ALREADY_EXISTS',
      userMessage: message,
      details: [{ path: [field], type: 'any.taken', message }],
    })
  }
}

/**
 * Users and artists share one set of account IDs, so both tables are searched. The excepted id
 * lets someone save a profile with the ID they already have.
 */
export const hasAccountId = (accountId: string | null | undefined, { store }: Context, exceptId?: string) =>
  [...store.all('User'), ...store.all('Artist')].some(
    (row) => row.accountId === accountId && row.id !== exceptId,
  )

/** The account of the identity service bears its user's name and picture. */
export function copyToAccount<Person extends Row<'User'> | Row<'Artist'>>(user: Person) {
  const account = accounts.get(user.id)
  // A user without an avatar clears the account's picture. Without an account nothing is copied
  // and the user is returned all the same.
  if (account) Object.assign(account, { displayName: user.displayName, photoUrl: user.avatar?.smallUri })
  return user
}

/** A setting's name is its category and its event: `post_newPost`. */
export function setNotification(
  notifications: Record<string, Record<string, Record<string, boolean>>>,
  { type, channel, flag }: { type: string; channel: string; flag: boolean },
) {
  const [category = '', event = ''] = type.split('_')
  notifications[category] ??= {}
  // The order of the spreads matters: defaults first, then what is stored, then the new flag. With
  // push already true, switching email on gives both true.
  notifications[category][event] = {
    email: false,
    push: false,
    ...notifications[category][event],
    [channel]: flag,
  }
}

export const users: Resolvers = {
  Query: {
    user: (_, { id }, context) => {
      // No id, or the viewer's own, means the signed-in user.
      if (!id || id === context.viewer.id) return currentUser(context)
      return context.store.get('User', id) ?? null
    },
    // True means the value can be used. A field that was not sent counts as valid, so a form can
    // check one at a time.
    validateAccount: (_, { inputs }, context) => ({
      email: !inputs?.email || !findByEmail(inputs.email),
      accountId: !inputs?.accountId || !hasAccountId(inputs.accountId, context),
    }),
    paymentSource: (_, __, context) => currentUser(context)?.credit ?? null,
  },

  User: {
    // Not null: an empty record is no card either.
    credit: ({ id, credit }) => credit ?? { id: `no-card-${id}` },
    organizationPatrons: (user, _, { store }) => store.filter('Patron', ({ userId }) => userId === user.id),
    organizationFollowees: (user, { pageInput }, { store }) =>
      page(
        store.filter('Follower', ({ userId }) => userId === user.id),
        pageInput,
      ),
    // Hidden items give an empty page, not an error. The resale option narrows the list only when
    // it is true; false works as if it were absent.
    organizationPortfolios: (user, { type, pageInput, option }, context) =>
      page(
        (hidesItems(user.id, context) ? [] : holdings(context.store, user.id))
          .filter(
            ({ item }) => (!type || item?.type === type) && (!option?.resaleEnabled || item?.resaleEnabled),
          )
          .sort(newest('createdAt')),
        pageInput,
      ),
    // The viewer here is an artist, who sees only those of the user's items that they issued.
    artistPortfolios: (user, { type, pageInput }, { store, viewer }) =>
      page(
        holdings(store, user.id).filter(
          ({ item }) => item?.issuedArtistId === viewer.id && (!type || item?.type === type),
        ),
        pageInput,
      ),
    gachaTicket: (user) => ({ available: user.gachaTickets ?? 0 }),
    // Somebody else's order reads as null, just like an unknown one.
    gachaOrder: (_, { id }, { store, viewer }) =>
      store.find('GachaOrder', (order) => order.id === id && order.userId === viewer.id) ?? null,
    feeds(user, { pageInput, type }, context) {
      const { store } = context
      const followed = new Set(
        store.filter('Follower', ({ userId }) => userId === user.id).map(({ artistId }) => artistId),
      )
      // Only published posts of followed artists whom the viewer has not blocked.
      const posts = store.filter(
        'Post',
        (post) =>
          followed.has(post.artistId) && post.status === 'published' && !isBlocked(post.artistId, context),
      )
      // Replies are left out, as are comments by people the viewer has blocked.
      const comments = store.filter(
        'Comment',
        ({ targetId, parentCommentId, commenterId }) =>
          !parentCommentId && !!targetId?.includes('-thread-1') && !isBlocked(commenterId, context),
      )
      // Wraps a post or a comment in one common shape, with its date lifted out, so that both
      // kinds can be sorted together.
      const entry = (kind: 'post' | 'comment') => (data: Row<'Post'> | Row<'Comment'>) => ({
        __typename: 'Feed',
        id: `feed-${data.id}`,
        type: kind,
        createdAt: data.createdAt,
        data,
      })
      // No type asks for both kinds. Comments number twelve at most, and there are none for a user
      // who follows nobody.
      return page(
        [
          ...(type === 'comment' ? [] : posts.map(entry('post'))),
          ...(type === 'post' || !followed.size ? [] : comments.slice(0, 12).map(entry('comment'))),
        ].sort(newest('createdAt')),
        pageInput,
      )
    },
  },

  Mutation: {
    signupAsUser(_, { inputs }, { store }) {
      // Must come before the account is made, or a refused sign-up would leave an account behind.
      isFree(!!findByEmail(inputs.email), 'email')
      const account = addPasswordAccount(inputs.email, inputs.password, { displayName: inputs.displayName })
      // The row takes the account's uid as its id, which is how the two find each other later.
      return copyToAccount(store.insert('User', newUser(account.uid, inputs.displayName, inputs.email)))
    },
    sendVerificationEmail: (_, { email }, context) => {
      const holder = findByEmail(email)
      // The viewer's own address is no conflict and may be verified again.
      isFree(!!holder && holder.uid !== currentUser(context)?.id, 'email')
      sendCode(context.codes, email)
      return { id: email, email, verified: false }
    },
    // The same answer until another code is sent: the first one may have been lost.
    verifyCode: (_, { email, code }, { codes }) => ({
      id: email,
      email,
      verified: codes.sent.get(email) === code,
    }),
    sendVerificationSMS(_, __, context) {
      // The number comes from the stored user, not from the request, so it has to be saved before
      // a code can be sent.
      const { id, phoneNumber } = requireUser(context)
      if (!phoneNumber) throw failure('The phone number is missing.', { errorCode: 'NO_PHONE_NUMBER' })
      sendCode(context.codes, phoneNumber)
      return { id, phoneNumber, verified: false }
    },
    verifySMSCode(_, { code }, context) {
      const user = requireUser(context)
      // Without a stored number the code is not even looked at, and the answer is the same as for
      // a wrong code.
      const verified = !!user.phoneNumber && takeCode(context.codes, user.phoneNumber, code)
      if (!verified) {
        throw failure('The code is wrong.', {
          errorCode: 'INVALID_CODE',
          userMessage: words('認証コードが正しくありません', 'The verification code is incorrect.'),
        })
      }
      user.isPhoneNumberVerified = true
      return { id: user.id, phoneNumber: user.phoneNumber, verified }
    },
    addRegistrationTokenForOrganization(_, { token }, context) {
      const user = requireUser(context)
      // A device belongs to whoever registered it last.
      for (const holder of context.store.all('User'))
        holder.pushTokens &&= holder.pushTokens.filter((kept) => kept !== token)
      // The loop above has also removed the token from this user, so registering twice leaves it
      // there once. Users without a token list are left as they are.
      user.pushTokens = [...(user.pushTokens ?? []), token]
      return user
    },
    linkAnonymousAccount(_, { inputs }, context) {
      const user = requireUser(context)
      const guest = accounts.get(inputs.guestUserId)
      // Only a guest's belongings are taken over. For an unknown or a full account nothing moves,
      // and the call still succeeds.
      if (guest && isGuest(guest)) {
        for (const serial of context.store.filter(
          'ItemSerial',
          ({ userId }) => userId === inputs.guestUserId,
        )) {
          // Holder and owner are set together; trades refuse a copy on which the two differ.
          serial.userId = user.id
          serial.ownerId = user.id
        }
        for (const cart of context.store.filter('UserCart', ({ userId }) => userId === inputs.guestUserId))
          handOverCart(cart, user.id, context.store)
      }
      // Fills in a missing name and keeps one that is already there.
      user.displayName ||= inputs.displayName ?? ''
      return user
    },
    updateUserProfile(_, { inputs: { avatarPath, birthday, ...inputs } }, context) {
      const user = requireUser(context)
      // Runs before the first change, so a taken ID leaves the avatar untouched as well.
      if (inputs.accountId) isFree(hasAccountId(inputs.accountId, context, user.id), 'accountId')
      if (avatarPath) user.avatar = uploadedImage(avatarPath)
      // The birthday arrives as text and is kept in milliseconds; null or an absent value is
      // passed on as it is, not parsed.
      assignSent(user, { ...inputs, birthday: birthday ? Date.parse(birthday) : birthday })
      return copyToAccount(user)
    },
    updateUserDeliveryInfo(_, { inputs: { address, birthday, ...inputs } }, context) {
      const user = requireUser(context)
      // A new number loses the old one's verification. The comparison must come before the
      // assignment below, which overwrites the stored number. Undefined means the number was not
      // sent.
      if (inputs.phoneNumber !== undefined && inputs.phoneNumber !== user.phoneNumber) {
        user.isPhoneNumberVerified = false
      }
      if (address) user.address = assignSent(user.address ?? {}, address)
      return assignSent(user, { ...inputs, birthday: birthday ? Date.parse(birthday) : birthday })
    },
    updateUserNotificationSettings(_, { inputs }, context) {
      const user = requireUser(context)
      setNotification(user.settings!.notifications as never, inputs)
      return user
    },
    updateUserPrivacySettings(_, { inputs }, context) {
      const user = requireUser(context)
      // Only the named setting changes; the others are carried over.
      user.settings!.privacy = { ...user.settings!.privacy, [inputs.type]: inputs.flag }
      return user
    },
    updateUserFollowSettings(_, { inputs }, context) {
      const user = requireUser(context)
      user.settings!.follow = { autoFollow: inputs.autoFollow }
      return user
    },
    registerUserBank(_, { inputs }, context) {
      const user = requireUser(context)
      user.bank = inputs
      return user
    },
    blockUser(_, { id }, context) {
      const user = requireUser(context)
      // Blocking oneself or the same person twice changes nothing and raises no error.
      if (id !== user.id && !user.blockedUsers?.includes(id))
        user.blockedUsers = [...(user.blockedUsers ?? []), id]
      return user
    },
    deactivateUser(_, __, context) {
      const user = requireUser(context)
      // Both the account and the row go; the answer is the row as it was last held.
      accounts.delete(user.id)
      context.store.remove('User', user.id)
      return user
    },
    createPaymentSource(_, { token }, context) {
      const user = requireUser(context)
      const found = findCard(token)
      // An unknown card is refused before any write, so the former card stays.
      if (!found) throw cardRefused()
      // Whether the card will be declined is kept beside the card on the user and is not part of
      // the card that is returned.
      const { isDeclined, ...card } = found
      user.isCardDeclined = isDeclined
      user.credit = { id: `card-${token}`, ...card }
      return user.credit
    },
    deletePaymentSource(_, __, context) {
      const user = requireUser(context)
      // Held on to before it is cleared, since the removed card is the answer.
      const card = user.credit
      if (!card) throw failure('There is no card.', { code: 'NOT_FOUND' })
      user.credit = null
      return card
    },
  },
}
