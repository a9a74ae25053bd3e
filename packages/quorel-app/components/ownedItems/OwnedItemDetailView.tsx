import { IconButton } from 'quorel-ui'
import { Suspense, startTransition, useCallback, useEffect, useState } from 'react'
import { ItemCardScreenSkeleton } from '#/components/items/ItemCard'
import type { Holding } from '#/components/items/itemRecords'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { FadingIn } from '#/components/layout/FadingIn'
import { PageMeta } from '#/components/layout/PageMeta'
import { onDemand } from '#/components/page'
import type { BuyStory } from '#/components/readers/readerProps'
import { readingOn } from '#/components/readers/stories/readingOn'
import { CenteredLoading } from '#/components/states/CenteredLoading'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import type { Loaded } from '#/shell/data/useLoaded'
import { getMagazineHistory } from '#/shell/device/preferences'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'
import { generatePath, routeNames, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { isIssuingNft, type ProfileOwner } from './holdingFacts'
import { NftIssuingNoticeModal } from './notices'
import { OwnedItemDetailBody } from './OwnedItemDetailBody'
import type { OwnedItemActions } from './useOwnedItemActions'

const MagazineItemViewer = onDemand(() => import('./MagazineItemViewer'))

interface OwnedItemDetailViewProps extends OwnedItemActions {
  portfolio: Loaded<Holding>
  /** Stands in for the item while it is fetched. It is only looked at: its files and copies aren't known. */
  preview?: Holding | null
  user?: ProfileOwner | null
  /** Takes the place of the step back. */
  onClose?: () => void
  point?: number
  purchasingItem?: boolean
  onBuyItem?: BuyStory
  onViewCollectionMagazine?: () => void
}

/** One owned item on a whole page: its body under a header, or its reader. */
export function OwnedItemDetailView({
  portfolio,
  preview,
  onClose,
  onClickShare,
  point,
  purchasingItem,
  onBuyItem,
  ...body
}: OwnedItemDetailViewProps) {
  const item = portfolio.data?.item
  const shown = portfolio.data ?? preview
  const [isReading, setReading] = useReaderLeftOpen()
  // Both outlast the body, which makes way for the reader.
  const [isFlipped, setFlipped] = useState(false)
  const turnCard = useCallback(() => startTransition(() => setFlipped((was) => !was)), [])
  // The notice comes again with new data, for as long as the issuing lasts.
  const [toldOf, setToldOf] = useState<Holding | null>()
  const header = useHeader({ onClose, onClickShare })
  const content = shown && (
    <FadingIn inert={!portfolio.data}>
      <OwnedItemDetailBody
        {...body}
        portfolio={shown}
        isPreview={!portfolio.data}
        isFlipped={isFlipped}
        onReverseThumbnail={turnCard}
        onSetOpenMagazineModal={setReading}
      />
    </FadingIn>
  )
  return (
    <ArtistThemeProvider artistId={shown?.item?.issuedArtist?.id}>
      <PageMeta title={shown?.item?.title || routeNames.OwnedItemDetail} />
      {isReading && item ? (
        <BaseLayout safeArea={{ pt: 0, pb: 0 }}>
          <Suspense fallback={<CenteredLoading />}>
            <MagazineItemViewer
              {...{ point, purchasingItem, onBuyItem, onClickShare }}
              portfolio={portfolio.data}
              onClose={() => setReading(false)}
            />
          </Suspense>
        </BaseLayout>
      ) : (
        <BaseLayout header={header}>
          <PageState of={portfolio} placeholder={content || <ItemCardScreenSkeleton />}>
            {content}
          </PageState>
          <NftIssuingNoticeModal
            open={isIssuingNft(shown) && toldOf !== shown}
            onClose={() => setToldOf(shown)}
          />
        </BaseLayout>
      )}
    </ArtistThemeProvider>
  )
}

/** Whether the reader is open; at first it is when it was left open on the item of this address, or led here. */
function useReaderLeftOpen() {
  const { itemId } = useRouteNavigation().router.query
  const [isOpen, setOpen] = useState(() => readingOn.leadsTo(itemId))
  useEffect(() => {
    readingOn.end()
    if (!itemId) return
    getMagazineHistory().then((history) => history.itemId === itemId && history.open && setOpen(true))
  }, [itemId])
  return [isOpen, setOpen] as const
}

function useHeader({ onClose, onClickShare }: Pick<OwnedItemDetailViewProps, 'onClose' | 'onClickShare'>) {
  const { t } = useTranslator('frame')
  const { router } = useRouteNavigation()
  const goBack = () => router.goBack(generatePath(routes.MyOwnedItems))
  return {
    left: <IconButton.Close aria-label={t('close')} onClick={onClose ?? goBack} sx={{ ml: '-8px' }} />,
    right: (
      <>
        <IconButton.Share aria-label={t('share')} onClick={onClickShare} />
        <IconButton.Help
          aria-label={t('help')}
          {...linkTo(helpPageUrl('ownedItemDetail'))}
          sx={{ mr: '-8px' }}
        />
      </>
    ),
  }
}
