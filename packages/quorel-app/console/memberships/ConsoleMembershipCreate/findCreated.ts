type Product = {
  productId?: string | null
  title?: string | null
  plans?: readonly { amount?: number | null }[] | null
}

const feesOf = ({ plans }: Product) => String(plans?.map(({ amount }) => amount).sort())

/** The product that a lost answer has made: like the one that was sent, and not there before. */
export const findCreated = (sent: Product, before: readonly Product[], after: readonly Product[]) =>
  after.find(
    (product) =>
      !before.some(({ productId }) => productId === product.productId) &&
      product.title === sent.title &&
      feesOf(product) === feesOf(sent),
  )
