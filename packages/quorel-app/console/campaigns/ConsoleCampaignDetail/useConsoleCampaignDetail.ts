import { useMutation, useQuery } from '@apollo/client/react'
import { useRef } from 'react'
import { CreateResourceDocument } from '#/api/operations/console-items.generated'
import { createPageHook } from '#/components/page'
import { useConsoleArtistId } from '#/console/shared/useConsoleArtistId'
import { useTranslator } from '#/i18n/useTranslator'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { reportError } from '#/shell/services/crashReporting'
import { generateRandomHashId } from '#/shell/services/transactionId'
import {
  CampaignEnteredDocument,
  ConsoleCampaignDetailDocument,
  EntryCampaignDocument,
  type EntryCampaignMutationVariables,
} from './ConsoleCampaignDetail.generated'
import { type EntryValues, type Register, rarities, templatesOf, toEntryItems, toSlots } from './entrySlots'
import { useCampaignEyecatch, useGeneratedPictures } from './useGeneratedPictures'

const reportPlace = 'CampaignItemForm'

/** A file is registered once, so that another try is the same entry and a lost answer is looked for first. */
function useRegister(): Register {
  const { t } = useTranslator('consoleCampaignDetail')
  const [createResource] = useMutation(CreateResourceDocument)
  const ids = useRef(new Map<string, string>())
  return async (filePath, name = generateRandomHashId()) => {
    const id =
      ids.current.get(filePath) ??
      (await createResource({ variables: { filePath, name } })).data?.createResource?.id
    if (!id) throw new Error(t('itemConversionFailed'))
    ids.current.set(filePath, id)
    return id
  }
}

/** Being entered proves a lost entry only if the artist wasn't before: else the earlier cards stand. */
function useEntry(code: string, wasEntered?: boolean | null) {
  const { charge } = useCharge(EntryCampaignDocument, {
    keyed: false,
    next: routes.ConsoleCampaigns,
    recover: async (_, ask) =>
      !wasEntered && (await ask(CampaignEnteredDocument, { code })).campaign?.isEntry,
  })
  return (entry: EntryCampaignMutationVariables) => charge(entry)
}

export const useConsoleCampaignDetail = createPageHook(() => {
  const { t } = useTranslator('consoleCampaignDetail')
  const { router } = useRouteNavigation()
  const { campaignId = '' } = router.query
  const artistId = useConsoleArtistId()
  const query = useQuery(ConsoleCampaignDetailDocument, { variables: { code: campaignId, artistId } })
  const campaign = useLoaded(query, (data) => data.campaign)
  const hasAvatarImage = !!query.data?.artist?.avatar?.uri

  const slots = toSlots(campaign.data?.entryCondition?.items)
  const templates = hasAvatarImage ? campaign.data?.imageTemplates : undefined
  const eyecatch = useCampaignEyecatch(templates?.gacha?.banner)
  const backs = useGeneratedPictures(
    slots.length ? rarities.map((rarity) => [rarity, templatesOf(templates?.items, rarity)?.back]) : [],
  )

  const register = useRegister()
  const sendEntry = useEntry(campaignId, campaign.data?.isEntry)

  async function enter(values: EntryValues) {
    if (!slots.length) throw new Error(t('itemConversionFailed'))
    const pictures = await backs.complete()
    if (!pictures) return false
    if (slots.some(({ rarity }) => !pictures[rarity])) throw new Error(t('noBackDesign'))
    const items = await toEntryItems(slots, values, pictures, register)
    const result = await sendEntry({ id: campaignId, inputs: { artistId, items } })
    if ('error' in result) reportError(result.error, reportPlace)
    return result
  }

  return {
    state: {
      campaign,
      hasAvatarImage,
      eyecatch,
      slots,
      cardTemplates: templates?.items,
      backs: backs.pictures,
      generatingBacks: backs.generating,
    },
    actions: {
      onCompleteBacks: backs.complete,
      onCampaignApply: (values: EntryValues) =>
        enter(values).catch((error) => {
          reportError(error, reportPlace)
          throw error
        }),
      onEntered: () => router.push(routes.ConsoleCampaigns),
    },
  }
})
