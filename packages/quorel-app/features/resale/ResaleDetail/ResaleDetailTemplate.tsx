import { ownedItemPath } from '#/components/items/itemPaths'
import { HelpLink } from '#/components/links/HelpLink'
import type { ViewProps } from '#/components/page'
import { ValueRow } from '#/components/sections/Facts'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ResaleBill } from '../amounts'
import { proceedsBill } from '../bills'
import { Block, Frame, Note, Text } from '../notes'
import { ResalePage } from '../ResalePage'
import { DealBlocks, StatusHeader } from '../statusBlocks'
import { listingStateOf } from '../statuses'
import type { useResaleDetail } from './useResaleDetail'

const namespace = 'resaleDetail'

export function ResaleDetailTemplate({
  state: { resaleItem, hasTickets },
  onCancelListing,
}: ViewProps<typeof useResaleDetail>) {
  const { t } = useTranslator(namespace)
  const { status, itemId, skuId } = resaleItem.data ?? {}
  const { action, hasGuide, hasProceeds } = listingStateOf(status)
  const cancel = { children: t('cancelListing'), variant: 'outlined' } as const
  const bars = {
    cancel: { ...cancel, onClick: onCancelListing },
    locked: { ...cancel, disabled: true },
    viewTicket: hasTickets && {
      children: t('viewTicketDetail'),
      href: ownedItemPath({ id: itemId, sku: { id: skuId } }),
    },
  }
  return (
    <ResalePage
      title={t('title')}
      defaultBackPage={generatePath(routes.ResaleManagement)}
      bar={resaleItem.data && bars[action]}
      of={resaleItem}
    >
      {(listing) => (
        <>
          <StatusHeader namespace={namespace} deal={listing}>
            {action === 'locked' && (
              <Frame>
                <Text>{t('notCancelListingDesc')}</Text>
              </Frame>
            )}
            {hasGuide && (
              <Note>
                {t('soldCaption1')}
                <HelpLink href={helpPageUrl('appHelp')}>{t('soldCaptionLink')}</HelpLink>
                {t('soldCaption2')}
              </Note>
            )}
          </StatusHeader>
          <DealBlocks namespace={namespace} deal={listing} paidOutText={t('paid')}>
            <ValueRow label={t('exhibitionDate')}>{listing.formattedListedAt}</ValueRow>
          </DealBlocks>
          {hasProceeds && (
            <Block title={t('paymentResalePrice')}>
              <ResaleBill namespace={namespace} bill={proceedsBill(listing)} feeSign="-¥" />
            </Block>
          )}
        </>
      )}
    </ResalePage>
  )
}
