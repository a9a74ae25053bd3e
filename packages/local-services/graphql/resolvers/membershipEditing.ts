/*
 * Lets artists open and edit their memberships and export their members as CSV, and resolves the
 * member figures of plans and patrons. Plans live in two places: under the products of a
 * subscription and, for older ones, directly on the subscription. Patrons are tied to a plan by
 * its planId and carry their own copy of its texts and of the personal information flag. An edit
 * therefore has to write to the patrons as well as to the artist.
 */
import { randomUUID } from 'node:crypto'
import { exportCsv } from '../csvExports.ts'
import { failure, words, wrongField } from '../failures.ts'
import { page } from '../pages.ts'
import type { Store } from '../store.ts'
import type { Resolvers, Row } from '../types.ts'
import { currentArtist } from './artists.ts'
import { customerOf, dateText, unusedTicketCount } from './customers.ts'
import { assignSent, missing, newest } from './shared.ts'

const productLimit = 3
const inNoStore = { appstore: null, playstore: null }

/**
 * Builds a new object on each call, so that artists don't share the plans and products arrays.
 */
export const emptySubscription = (): NonNullable<Row<'Artist'>['subscription']> => ({
  productId: null,
  requirePersonalInformation: false,
  amount: null,
  content: null,
  status: 'active',
  plans: [],
  products: [],
  ...inNoStore,
})

/**
 * Stores the empty subscription on the artist when there is none, so it belongs in code that is
 * about to write. The code that just reads goes through artist.subscription with ?. instead.
 */
function subscriptionOf(artist: Row<'Artist'>) {
  artist.subscription ??= emptySubscription()
  return artist.subscription
}

type Plans = readonly { planId?: string | null }[] | null | undefined

/**
 * The plan id alone decides; the patron's artist isn't compared. No plans means no members, and a
 * patron comes up once even if two of the plans match.
 */
const membersOf = (plans: Plans, store: Store) =>
  store
    .filter('Patron', ({ subscription }) => !!plans?.some(({ planId }) => planId === subscription?.planId))
    .sort(newest('createdAt'))

function checkContent({ content }: { content?: string | null }) {
  // A description of nothing but spaces counts as missing.
  if (!content?.trim())
    throw wrongField(words('説明を入力してください。', 'Please enter a description.'), 'content')
}

/**
 * The keys are the column titles and the values the cells, so a new column is added here once.
 * Every key must be present even without a user, because the export takes its header from a blank
 * member.
 */
function memberRow({ userId, subscription, paymentMethod, createdAt }: Row<'Patron'>, store: Store) {
  const user = store.get('User', userId)
  const { postalCode, prefecture, city, line1, line2 } = user?.address ?? {}
  return Object.entries({
    ユーザー名: user?.displayName,
    氏名: user?.fullName,
    メールアドレス: user?.email,
    性別: user?.gender,
    生年月日: dateText(user?.birthday),
    電話番号: user?.phoneNumber,
    郵便番号: postalCode,
    住所: [prefecture, city, line1, line2].join(''),
    プラン: subscription?.title,
    会費: subscription?.amount,
    支払い方法: paymentMethod,
    入会日: dateText(createdAt),
  })
}

export const membershipEditing: Resolvers = {
  Query: {
    artistExportPatronsCsv(_, { productIds }, context) {
      const { store } = context
      const { subscription } = currentArtist(context)
      // One unknown product id fails the whole export rather than leaving its members out
      // unnoticed.
      const named = productIds.flatMap((id) => {
        const product = subscription?.products?.find(({ productId }) => productId === id)
        if (!product) throw missing('Product')
        return product.plans ?? []
      })
      // Without product ids, the members of the older plans that sit directly on the subscription
      // are exported, not those of all products.
      const members = membersOf(productIds.length ? named : subscription?.plans, store)
      const header = memberRow({ id: '' }, store).map(([title]) => title)
      const rows = members.map((member) => memberRow(member, store).map(([, value]) => value))
      return exportCsv('members', [header, ...rows], context)
    },
  },

  MembershipSubscriptionPlan: {
    patronCount: (plan, _, { store }) => membersOf([plan], store).length,
    patrons: (plan, { pageInput }, { store }) => page(membersOf([plan], store), pageInput),
  },

  Patron: {
    isFollower: ({ artistId, userId }, _, { store }) => !!store.get('Follower', `${artistId}-${userId}`),
    // The count of purchases is shown to the artist whose patron this is; other viewers get null.
    purchaseCount: ({ artistId, userId }, _, context) =>
      artistId === context.viewer.id ? customerOf(userId!, context)?.purchaseCount : null,
    ticketUnusedCount: ({ userId }, _, context) => unusedTicketCount(userId, context),
  },

  Mutation: {
    artistRegisterSubscriptions(_, { inputs }, context) {
      const artist = currentArtist(context)
      const products = artist.subscription?.products ?? []
      if (products.length >= productLimit)
        throw failure('Too many products.', {
          errorCode: 'PRODUCT_LIMIT',
          userMessage: words(
            `メンバーシップは${productLimit}つまで開設できます。`,
            `You can open up to ${productLimit} memberships.`,
          ),
        })
      checkContent(inputs)
      const { title = null, content, annualContent = null, plans } = inputs
      // An array turned into a string is joined with commas, so this accepts one monthly plan, or
      // a monthly plan followed by a yearly one. ["year"] and ["year", "month"] fail. Missing
      // plans become "undefined" and fail too, which is why plans! holds below.
      if (!['month', 'month,year'].includes(String(plans?.map(({ interval }) => interval))))
        throw failure('A product has a monthly plan, and may have a yearly one.')
      // The index is used to point at the wrong field: fees of 500 and 0 give 1, and the error
      // names plans, "1", amount. Index 0 is a hit as well, hence the test for >= 0.
      const free = plans!.findIndex(({ amount }) => !amount || amount < 1)
      if (free >= 0)
        throw wrongField(
          words('会費は1円以上にしてください。', 'Please enter a fee of at least 1 yen.'),
          'plans',
          String(free),
          'amount',
        )

      const productId = `product-${randomUUID()}`
      // An interval occurs once per product, so the product id with the interval appended is
      // unique among its plans.
      const made = plans!.map(({ amount, interval }) => ({
        planId: `${productId}-${interval}`,
        status: 'active' as const,
        ...{ amount, interval, title, content, ...inNoStore },
      }))
      const product = { productId, title, content, annualContent, annualDiscountText: null, plans: made }
      // This is the first write. It comes after all checks, so refused input doesn't leave an
      // empty subscription on the artist.
      subscriptionOf(artist).products = [...products, product]
      return artist
    },

    updateSubscription(_, { artistId, inputs }, context) {
      const artist = currentArtist(context)
      if (artistId !== artist.id) throw failure('This is another artist.', { code: 'FORBIDDEN' })
      // annualContent is split off because it belongs to the product; plans and members get the
      // remaining texts.
      const { productId, planId, annualContent, ...texts } = inputs
      const product = artist.subscription?.products?.find((entry) => entry.productId === productId)
      // A productId selects all plans of that product. Without one, planId selects a single plan
      // of the older kind.
      const plans = productId
        ? product?.plans
        : artist.subscription?.plans?.filter((plan) => plan.planId === planId)
      if (!plans?.length) throw missing('Product')
      // Leaving the description out is fine, but one that is sent as null or blank is refused.
      if (texts.content !== undefined) checkContent(texts)

      if (product) assignSent(product, { ...texts, annualContent })
      for (const plan of plans) assignSent(plan, texts)
      // Members hold copies of the texts from when they joined, which would otherwise go on
      // showing the old ones.
      for (const member of membersOf(plans, context.store)) assignSent(member.subscription!, texts)
      return artist
    },

    updateSubscriptionRequirePersonalInformation(_, { isRequired }, context) {
      const artist = currentArtist(context)
      subscriptionOf(artist).requirePersonalInformation = isRequired
      // Present patrons get the flag here; those who join later get it in admit.
      for (const member of context.store.by('Patron', 'artistId', artist.id))
        member.isPersonalInformationRequired = isRequired
      return artist
    },
  },
}
