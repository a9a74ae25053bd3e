import { useApolloClient, useMutation } from '@apollo/client/react'
import {
  GenerateWallpaperPrintQrcodeDocument,
  PortfolioDocument,
  ProtectUserItemDocument,
  UseTicketsDocument,
} from '#/api/operations/owned-items.generated'
import { UpdateCustomProfileDocument } from '#/api/operations/profile.generated'
import { useDownloadImage } from '#/components/files/downloads'
import { descriptionOf, type Holding } from '#/components/items/itemRecords'
import { useShare } from '#/components/sharing/shareContent'
import { useMessage, useOwnMessages } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { hasLine } from '#/shell/data/patience'
import { type Ask, askerOf } from '#/shell/data/sendCharge'
import { NoAnswerError } from '#/shell/data/serviceFailure'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { areTicketsUsed, hasPrintCode, isBackground, type ProfileOwner } from './holdingFacts'

interface OwnedItemOptions {
  portfolio?: Holding | null
  user?: ProfileOwner | null
  /** The path that is shared. */
  sharePath: string
  /** The unit that the screen asked `portfolio` for, in the service's form. */
  skuId?: string
  /** Tells of failures alone. */
  silent?: boolean
}

export type OwnedItemActions = ReturnType<typeof useOwnedItemActions>

/** What can be done with an owned item wherever it is shown: `<OwnedItemDetailModal {...actions}>`. */
export function useOwnedItemActions({ portfolio, user, sharePath, skuId = '', silent }: OwnedItemOptions) {
  const { t } = useTranslator('ownedItemDetail')
  const client = useApolloClient()
  const { showMessage, showError } = useMessage()
  const protection = useOwnMessages()
  const { downloadImage } = useDownloadImage()
  const sharePage = useShare(sharePath)
  const item = portfolio?.item
  const itemId = item?.id ?? ''

  const tell = (message: string) => silent || showMessage(message)
  const readAgain = async (ask: Ask = askerOf(client)) =>
    (await ask(PortfolioDocument, { id: itemId, skuId })).portfolio

  const [updateProfile, profile] = useMutation(UpdateCustomProfileDocument)
  const [protect] = useMutation(ProtectUserItemDocument)
  const tickets = useCharge(UseTicketsDocument, {
    keyed: false,
    // Used on another phone, they let nobody in here.
    async recover({ inputs }, ask, { isOwn }) {
      const now = await readAgain(ask)
      return inputs.items.every((used) =>
        areTicketsUsed(now, used.serialIds, isOwn, used.throughTicketName ?? undefined),
      )
    },
    // The links for handing on change with the use.
    afterwards: () => item?.metadata?.ticket?.distributionEnabled && readAgain().catch(() => {}),
  })
  const print = useCharge(GenerateWallpaperPrintQrcodeDocument, {
    keyed: false,
    recover: async ({ inputs }, ask) => hasPrintCode(await readAgain(ask), inputs.serialId),
    // The code shows by itself wherever its copy does.
    elsewhere: () => null,
  })

  return {
    customProfileUpdating: profile.loading,
    QRCodePrinting: print.busy,

    async onClickShare() {
      const title = item?.title ?? undefined
      const text = descriptionOf(item) || t('metaDescription')
      await sharePage({ title, text }).catch(showError)
    },

    async onSettingAvatar() {
      await updateProfile({ variables: { updateCustomProfileInputs: { avatarItemId: itemId } } }).catch(
        showError,
      )
    },

    /** True when it removed the background. A failure is the caller's to show. */
    async onSettingWallpaper() {
      const removes = isBackground(portfolio, user)
      await updateProfile({
        variables: { updateCustomProfileInputs: { wallpaperItemId: removes ? null : itemId } },
      })
      return removes
    },

    /** A failure is the caller's to show. */
    async onProtectUserItem() {
      protection.withdraw()
      const { data } = await protect({
        variables: { inputs: { id: itemId, isUserProtected: !portfolio?.isUserProtected } },
      })
      const isProtected = data?.protectUserItem?.isUserProtected
      if (!silent) protection.showMessage(t(isProtected ? 'setProtectSuccess' : 'unsetProtectSuccess'))
    },

    /** Shows the outcome and never rejects; false when nothing was sent. */
    async onUseTicket(serialIds: string[], throughTicketName?: string) {
      // At a door there is often no line, and nobody there can wait to hear of it.
      if (!(await hasLine())) {
        showError(new NoAnswerError())
        return false
      }
      const inputs = { items: [{ itemId, serialIds, throughTicketName }] }
      showChargeFailure(await tickets.charge({ inputs }, () => tell(t('useTicketSuccess'))))
    },

    /** True once the picture is saved; a failure is shown. */
    async onImageDownload(url?: string | null) {
      if (!url) return false
      try {
        await downloadImage(url)
        return true
      } catch (error) {
        showError(error)
        return false
      }
    },

    /** True once the serial has its code; a failure is shown. */
    async onGenerateWallpaperPrintQrcode(serialId: string) {
      const result = await print.charge({ inputs: { itemId, serialId } })
      // The refusal may be of a second code: an earlier try or another device has made the first.
      if (result.outcome === 'refused' && hasPrintCode(await readAgain().catch(() => null), serialId))
        return true
      showChargeFailure(result)
      return result.outcome === 'done'
    },
  }
}
