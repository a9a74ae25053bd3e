import type { ApolloClient, ErrorLike } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useEffectEvent, useLayoutEffect, useReducer, useRef } from 'react'
import type { GachaRollType } from '#/api/enumerations/gacha'
import { RollGachaDocument, type RollGachaMutation } from '#/api/operations/gacha.generated'
import { gachaTicketId } from '#/components/gacha/gachaTicketId'
import { findTickets } from '#/components/gacha/ticketMovements'
import { findDraw } from '#/components/points/movements'
import { useTranslator } from '#/i18n/useTranslator'
import { PriceChange } from '#/shell/data/priceChange'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { isChargeFailure, tellElsewhere } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { wantsLessMotion } from '#/shell/device/lessMotion'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useLocationLeft, useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useTrackWithKey } from '#/shell/services/analytics'
import { reportError, startSpan, type TimedSpan } from '#/shell/services/crashReporting'
import { GachaStockDocument } from '../figures.generated'
import { useFigures } from '../useFigures'
import { type DrawCount, type DrawnGacha, type Offer, priceOf, standbyOf } from './drawRules'
import { idle, nextStage, type Scene, type Show } from './stage'

type Order = NonNullable<NonNullable<RollGachaMutation['rollGacha']>['gachaOrder']>

export interface Draw {
  gacha: Offer & Pick<DrawnGacha, 'id' | 'standByAnimations'>
  count: DrawCount
}

interface Options {
  event: 'click_rollGacha' | 'click_rollGachaAgain'
  artistId?: string | null
  /** Which of the animation's files is played. */
  fileOf: (animation: NonNullable<Order['rewardAnimation']>) => string | null | undefined
  /** The question has been answered, one way or the other. */
  onSettled: (refusal?: ErrorLike) => void
}

// Crash reports are grouped by these names, as they are spelt.
const faults = {
  standby: { place: 'gachaDetailPlayGachaAnimationVideo', status: null },
  video: { place: 'gachaDetailPlayGachaAnimationVideo', status: 'gachaDetailPlayGachaAnimationVideoError' },
  decoding: { place: 'gachaDetailGenerateApng', status: 'gachaDetailGenerateApngError' },
  canvas: { place: 'gachaDetailplayApngAnimation', status: 'gachaDetailPlayApngAnimationError' },
}

type Fault = keyof typeof faults

export const resultPath = ({
  gachaId,
  gachaOrderId,
  count,
}: Pick<Show, 'gachaId' | 'gachaOrderId' | 'count'>) =>
  generatePath(count === 10 ? routes.TenGachaResult : routes.SingleGachaResult, { gachaId, gachaOrderId })

/** Runs behind the animation. It brings the new figures too, also to a user who has left. */
async function fetchResult(client: ApolloClient, gachaOrderId: string) {
  // Imported here: its fragments would hold up the gacha's page.
  const { GachaResultDocument } = await import('../GachaResult/GachaResult.generated')
  const variables = { gachaOrderId, gachaTicketId }
  await client.query({ query: GachaResultDocument, variables, fetchPolicy: 'network-only' })
}

export type Roll = ReturnType<typeof useRoll>

/** From the yes to a draw until its result opens. `DrawStage` plays what lies between. */
export function useRoll({ event, artistId, fileOf, onSettled }: Options) {
  const { t } = useTranslator('gachaDetail')
  const client = useApolloClient()
  const { router } = useRouteNavigation()
  const track = useTrackWithKey()
  const figures = useFigures()
  const [stage, dispatch] = useReducer(nextStage, idle)
  const span = useRef<TimedSpan>(undefined)
  const offer = useRef<Offer>(undefined)
  const endShow = useRef(() => {})

  // After a lost answer, nothing says which cards were drawn.
  const drawnUnseen = { text: t('drawn'), path: routes.MyOwnedItems }

  const { charge, busy } = useCharge(RollGachaDocument, {
    keyed: false,
    next: routes.SingleGachaResult,
    cost: ({ rollGachaInputs: { count, rollType } }) =>
      rollType === 'prepaid_point'
        ? { unit: 'points', amount: priceOf(offer.current!, count) }
        : { unit: 'tickets', amount: count },
    async prepare({ rollGachaGachaId: gachaId, rollGachaInputs: { rollType } }) {
      if (rollType !== 'prepaid_point') return
      // Stored, so that the question shows it.
      const { gacha } = await askerOf(client)(GachaStockDocument, { gachaId: String(gachaId) })
      if (gacha && gacha.price !== offer.current?.price) throw new PriceChange()
    },
    async recover({ rollGachaGachaId, rollGachaInputs: { count, rollType } }, _, sent) {
      const gachaId = String(rollGachaGachaId)
      const find = (ask: Ask) =>
        rollType === 'prepaid_point'
          ? findDraw(ask, sent)
          : findTickets(ask, sent, (entry) => entry.count === -count && entry.gachaId === gachaId)
      return (await figures.askWith<unknown>(find, gachaId)) ? { rollGacha: null } : undefined
    },
    history: ({ rollGachaInputs: { rollType } }) =>
      rollType === 'prepaid_point' ? routes.PointOrders : routes.TicketOrders,
    elsewhere({ rollGacha }, { rollGachaGachaId, rollGachaInputs: { count } }) {
      const gachaOrderId = rollGacha?.gachaOrder?.id
      if (!gachaOrderId) return drawnUnseen
      return {
        text: t('drawn'),
        path: resultPath({ gachaId: String(rollGachaGachaId), gachaOrderId, count }),
      }
    },
    afterwards({ rollGacha }, { rollGachaGachaId: gachaId, rollGachaInputs: { count, rollType } }) {
      track(event, { gachaId, artistId, count: String(count), gachaTicketId, type: rollType })
      const gachaOrderId = rollGacha?.gachaOrder?.id
      if (gachaOrderId) fetchResult(client, gachaOrderId).catch(() => {})
    },
  })

  function endSpan() {
    span.current?.end()
    span.current = undefined
  }

  const openResult = useEffectEvent((show: Show) => {
    router.push(resultPath(show))
    endShow.current()
  })
  useLayoutEffect(() => {
    if (stage.at === 'result') openResult(stage.show)
  }, [stage])
  useLocationLeft(() => {
    endSpan()
    // Whoever leaves during the film has their cards one press away.
    if (stage.show && stage.at !== 'result') tellElsewhere({ text: t('drawn'), path: resultPath(stage.show) })
    dispatch({ type: 'dropped' })
    endShow.current()
  })

  /** Plays the film of an order, and lasts until its result opens or the user has left. */
  function play(show: Show) {
    dispatch({ type: 'answered', show })
    onSettled()
    return new Promise<void>((resolve) => {
      endShow.current = resolve
    })
  }

  async function roll({ gacha, count }: Draw, rollType: GachaRollType) {
    // A span is running from the press until the result is open.
    if (span.current) return
    const gachaId = gacha.id
    const name = gacha.isLimited ? 'rollingGachaLimited' : 'rollingGachaLimitless'
    const ownSpan = startSpan(name, { gachaCount: count, gachaId, rollType })
    span.current = ownSpan
    offer.current = gacha
    const endCall = ownSpan.startChild('callAPI')
    dispatch({ type: 'sent' })

    const variables = { rollGachaGachaId: gachaId, rollGachaInputs: { count, gachaTicketId, rollType } }
    const result = await charge(variables, ({ rollGacha }) => {
      endCall()
      if (!rollGacha) tellElsewhere(drawnUnseen)
      const order = rollGacha?.gachaOrder
      if (!order) return undefined
      const show = {
        gachaId: order.gachaId ?? gachaId,
        gachaOrderId: order.id,
        count,
        reward: wantsLessMotion() ? null : order.rewardAnimation && fileOf(order.rewardAnimation),
        standby: standbyOf(gacha, count),
        hasStandby: !!gacha.standByAnimations,
      }
      // The stage of this roll has gone with the address, but not its prizes.
      return span.current === ownSpan ? play(show) : router.push(resultPath(show))
    })
    if (result.outcome === 'done' && result.data.rollGacha?.gachaOrder) return
    if (result.outcome === 'done' && !result.data.rollGacha) {
      endSpan()
      dispatch({ type: 'dropped' })
      return onSettled()
    }
    if (result.outcome !== 'done') endCall()

    // An answer that names no order says as little as none.
    const failure =
      result.outcome === 'done'
        ? ({ outcome: 'unknown', error: new Error('The roll has no order') } as const)
        : result
    // The question stays, with the new price.
    const isRepriced = failure.error instanceof PriceChange
    if (isChargeFailure(failure) && !isRepriced) {
      ownSpan.fail('internal_error')
      reportError(failure.error, 'gachaDetail')
    }
    void figures.showFailure(failure, gachaId)
    endSpan()
    dispatch({ type: 'dropped' })
    if (!isRepriced) onSettled(failure.outcome === 'refused' ? failure.error : undefined)
  }

  return {
    stage,
    gachaRolling: busy || stage.at !== 'idle',
    roll,
    onSkip: (show: Show) => dispatch({ type: 'skipped', show }),
    onEnded: (show: Show, scene: Scene) => dispatch({ type: 'ended', show, scene }),
    onFailed(show: Show, fault: Fault, error: unknown) {
      const { place, status } = faults[fault]
      dispatch({ type: 'failed', show, scene: fault === 'decoding' ? 'canvas' : fault })
      reportError(error, place)
      if (status) span.current?.fail(status)
    },
  }
}
