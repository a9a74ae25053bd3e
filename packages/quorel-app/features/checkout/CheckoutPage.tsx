import { BaseLayout, type BaseLayoutProps } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'

/** The frame of every page from the cart to the order. */
export const CheckoutPage = ({ children, ...layout }: BaseLayoutProps) => (
  <BaseLayout margin {...layout}>
    <PageMeta />
    {children}
  </BaseLayout>
)
