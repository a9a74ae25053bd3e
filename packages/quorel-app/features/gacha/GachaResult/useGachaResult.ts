import { useQuery } from '@apollo/client/react'
import { useCallback, useState } from 'react'
import type { GachaRollType } from '#/api/enumerations/gacha'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { createPageHook } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { refusalTexts, serviceFailure } from '#/shell/data/serviceFailure'
import { useLoaded } from '#/shell/data/useLoaded'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { type DrawCount, decideDrawAgain, type RollQuestion } from '../draw/drawRules'
import { useRoll } from '../draw/useRoll'
import { useWithTrueFigures } from '../useFigures'
import { GachaResultDocument } from './GachaResult.generated'
import { cardsOf } from './reveal'

type Open = { kind: RollQuestion } | { kind: 'soldOut' } | { kind: 'prize'; itemId: string }

export const useGachaResult = createPageHook(() => {
  const { gachaOrderId = '' } = useRouteNavigation().router.query
  const query = useQuery(GachaResultDocument, { variables: { gachaOrderId, gachaTicketId } })
  const gachaOrder = useWithTrueFigures(useLoaded(query, (data) => data.user?.gachaOrder))
  const { user, gachaTicket, prepaidPointBalance } = query.data ?? {}
  const gacha = gachaOrder.data?.gacha
  const cards = cardsOf(gachaOrder.data?.rewardItems)
  const count: DrawCount = cards.length === 1 ? 1 : 10
  const purse = { tickets: user?.gachaTicket?.available ?? 0, balance: prepaidPointBalance?.balance ?? 0 }

  const [open, setOpen] = useState<Open>()
  const roll = useRoll({
    event: 'click_rollGachaAgain',
    artistId: gacha?.artistId,
    fileOf: ({ uri }) => uri,
    onSettled: (refusal) =>
      setOpen(
        refusal && serviceFailure(refusal).message === refusalTexts.noPrizes
          ? { kind: 'soldOut' }
          : undefined,
      ),
  })
  const question = gacha && !roll.gachaRolling ? decideDrawAgain(gacha, count, purse) : null

  return {
    state: {
      gachaOrder,
      gacha,
      artistId: gacha?.artistId ?? runtimeConfig.artistId,
      cards,
      count,
      user,
      purse,
      ticketSrc: gachaTicket?.thumbnails?.standard?.smallUri,
      open,
      roll,
      canDrawAgain: !!question,
    },
    actions: {
      onDrawAgain: () => question && setOpen({ kind: question }),
      onDraw: (rollType: GachaRollType) => gacha && roll.roll({ gacha, count }, rollType),
      onSelectedItem: useCallback(
        (itemId?: string | null) => itemId && setOpen({ kind: 'prize', itemId }),
        [],
      ),
      onClose: () => setOpen(undefined),
    },
  }
})
