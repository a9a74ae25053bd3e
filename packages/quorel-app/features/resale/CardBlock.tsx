import { useLoginGate } from '#/components/login/loginGate'
import { CardOnFile, type CardOnFileProps } from '#/components/payment/CardOnFile'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { Block } from './notes'

type CardBlockProps = Pick<CardOnFileProps, 'namespace' | 'card'> & { offersRegistration?: boolean }

/** The card that a win is charged to. Registering one takes an account, and comes back to the same address. */
export function CardBlock({ offersRegistration, ...onFile }: CardBlockProps) {
  const { t } = useTranslator(onFile.namespace)
  const { router, location } = useRouteNavigation()
  const onRegister = useLoginGate().handleLoginModal(() =>
    router.push(routes.PaymentMethodSetting, { goBackPath: location.pathname + location.search }),
  )
  return (
    <Block title={t(['paymentInfo'])}>
      <CardOnFile {...onFile} onRegister={offersRegistration ? onRegister : undefined} />
    </Block>
  )
}
