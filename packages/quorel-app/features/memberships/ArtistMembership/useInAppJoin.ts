import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { useMessage, useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { isChargeFailure, showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { currentPlatform, type Platform } from '#/shell/device/platform'
import { whenLeft } from '#/shell/navigation/leaving'
import { routes } from '#/shell/navigation/routes'
import { reportError } from '#/shell/services/crashReporting'
import type { PurchaseService } from '#/shell/services/purchases'
import { useCurrentUser } from '#/shell/session/session'
import { type Patron, readMembership } from '../heldMembership'
import { useJoined } from '../useJoined'
import { CreateIapSubscriptionDocument, TryPaymentLockDocument } from './ArtistMembership.generated'
import { purchaseMembershipInApp } from './purchaseMembershipInApp'

interface Options {
  artistId: string
  refetch: () => Promise<unknown>
  platform?: Platform
  store?: PurchaseService
}

/** Gives the join in the phone's store, which tells the user how it ended. */
export function useInAppJoin({ artistId, refetch, platform = currentPlatform(), store }: Options) {
  const { t } = useTranslator('artistMembership')
  const { showMessage } = useMessage()
  const { showError, withdraw } = useOwnMessages()
  const { user } = useCurrentUser()
  const client = useApolloClient()
  const { noteJoin, askForPersonalInformation } = useJoined()
  const isInDoubt = useRef(false)

  async function findRecord(ask: Ask) {
    const patron = (await readMembership(artistId, ask))?.patron
    return patron?.type === 'iap' && { createIapSubscription: patron }
  }

  const { charge } = useCharge(CreateIapSubscriptionDocument, {
    keyed: false,
    history: routes.MembershipManagement,
    recover: (_, ask) => findRecord(ask),
    elsewhere: () => ({ text: t('completeSubscribe') }),
    afterwards: noteJoin,
  })

  async function welcome({ createIapSubscription: patron }: { createIapSubscription?: Patron | null }) {
    await refetch().catch(() => undefined)
    if (patron?.isPersonalInformationRequired) askForPersonalInformation()
    showMessage(t('completeSubscribe'))
  }

  function purchase() {
    let isLocked = false
    return purchaseMembershipInApp(
      {
        artistId,
        userId: user?.uid ?? '',
        platform,
        applicationKey: runtimeConfig.applicationKey,
        storeKey: { ...runtimeConfig.revenueCatApiKey, web: '' }[platform],
      },
      {
        store,
        t,
        async lock(uuid) {
          // The second lock comes after the store has charged.
          isInDoubt.current = isLocked
          isLocked = true
          const { data } = await client.mutate({ mutation: TryPaymentLockDocument, variables: { uuid } })
          return data?.tryPaymentLock?.success
        },
        async record(variables) {
          // Between two pages nothing is sent, and the store has charged by now.
          await whenLeft()
          return charge(variables, welcome)
        },
      },
    )
  }

  const step = {
    name: 'joinInStore',
    async run() {
      const result = await purchase()
      isInDoubt.current = result.outcome === 'unknown'
      if ('error' in result) reportError(result.error, 'ArtistMembership')
      showChargeFailure(result)
    },
  }
  // The record tells how it ended, wherever the user is by then.
  const inStore = useCharge(step, {
    keyed: false,
    history: routes.MembershipManagement,
    elsewhere: () => null,
  })

  return async () => {
    withdraw()
    try {
      // The store charges before the record is sent, so an open question is settled before the store is asked again.
      const found = isInDoubt.current && (await findRecord(askerOf(client)))
      isInDoubt.current = false
      if (found) return await noteJoin().then(() => welcome(found))
      const result = await inStore.charge({ artistId })
      isInDoubt.current ||= result.outcome === 'unknown'
      if (isChargeFailure(result)) throw result.error
    } catch (error) {
      reportError(error, 'ArtistMembership')
      showError(isInDoubt.current ? t('common:chargeUnknown') : error)
    }
  }
}
