import type { MembershipProductView } from '#/console/shared/memberships/membershipProducts'
import type { RegisterSubscriptionsInput } from '#/schema/types.generated'

const feesOf = ({ plans }: RegisterSubscriptionsInput | MembershipProductView) =>
  String(plans?.map(({ amount }) => amount).sort())

/** The product that a lost answer has made: like the one that was sent, and not there before. */
export const findCreated = (
  sent: RegisterSubscriptionsInput,
  before: readonly MembershipProductView[],
  after: readonly MembershipProductView[],
) =>
  after.find(
    (product) =>
      !before.some(({ productId }) => productId === product.productId) &&
      product.title === sent.title &&
      feesOf(product) === feesOf(sent),
  )
