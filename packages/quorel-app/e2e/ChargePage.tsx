import { useQuery } from '@apollo/client/react'
import { useLoginModal } from '#/components/login/loginGate'
import { useConfirm } from '#/components/overlays/confirm'
import { ChargePrepaidPointDocument, PrepaidPointBalanceDocument } from '#/components/points/points.generated'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

const inputs = { prepaidPointId: 'point', purchasablePrepaidPointId: 'web-points-500' }

/** Buys a pack of points with buttons that do nothing to protect it. */
export default function ChargePage() {
  const { router } = useRouteNavigation()
  const confirm = useConfirm()
  const { showModal } = useLoginModal()
  const { data } = useQuery(PrepaidPointBalanceDocument)
  const { charge, busy } = useCharge(ChargePrepaidPointDocument, { keyed: true })
  const pay = async () => showChargeFailure(await charge({ inputs }, () => router.push(routes.Setting)))
  window.router = router

  const buttons = {
    Pay: pay,
    Ask: () => confirm({ title: 'Sure?', okText: 'Yes', run: pay }),
    'Log in': showModal,
  }
  return (
    <main aria-busy={busy}>
      <h1>{router.pathname}</h1>
      <output>{data?.prepaidPointBalance?.balance}</output>
      {Object.entries(buttons).map(([name, onClick]) => (
        <button key={name} type="button" onClick={onClick}>
          {name}
        </button>
      ))}
    </main>
  )
}
