import Box from '@mui/material/Box'
import { Button, Icons } from 'quorel-ui'
import type { MagazineDirection } from '#/api/enumerations/items'
import { BarButton } from '#/components/items/BarButton'
import type { HeldItem } from '#/components/items/itemRecords'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

const arrangements = {
  left: { left: 'prevButton', LeftIcon: Icons.Prev, right: 'nextButton', RightIcon: Icons.Next },
  right: { left: 'nextButton', LeftIcon: Icons.Prev, right: 'prevButton', RightIcon: Icons.Next },
  vertical: { left: 'nextButton', LeftIcon: Icons.DownArrow, right: 'prevButton', RightIcon: Icons.UpArrow },
} as const

interface Props {
  item: HeldItem
  direction: MagazineDirection
  hiddenNextBack?: boolean
  disabledNext: boolean
  disabledPrev: boolean
  onNextButtonClick: () => void
  onPrevButtonClick: () => void
  /** Before a link leaves the reader. */
  onCloseModal: () => void
}

const storyButton = {
  minWidth: 72,
  minHeight: 44,
  px: 2,
  color: 'grey.900',
  '&.Mui-disabled': { color: 'grey.300' },
  '& svg': { color: 'inherit' },
}

export function StoryNavigationBar({ item, direction, hiddenNextBack, onCloseModal, ...props }: Props) {
  const { t } = useTranslator('ownedItemDetail')
  const { router } = useRouteNavigation()
  if (props.disabledNext && props.disabledPrev) return null

  const artistId = item.issuedArtist?.id ?? ''
  const collectionId = item.collection?.id
  const leaveFor = (path: string) => {
    onCloseModal()
    router.push(path)
  }
  const { left, LeftIcon, right, RightIcon } = arrangements[direction]
  const buttons = {
    nextButton: { disabled: props.disabledNext, onClick: props.onNextButtonClick },
    prevButton: { disabled: props.disabledPrev, onClick: props.onPrevButtonClick },
  }

  return (
    <Box component="nav" sx={{ display: 'flex', alignItems: 'center', gap: 1, height: 55, px: 3 }}>
      {collectionId && (
        <BarButton
          icon={<Icons.Collection />}
          label={t('collectionButton')}
          labelColor="text.secondary"
          onClick={() => leaveFor(generatePath(routes.StoreCollectionDetail, { collectionId, artistId }))}
        />
      )}
      <BarButton
        icon={<Icons.OwnedItems />}
        label={t('ownedItemButton')}
        labelColor="text.secondary"
        onClick={() =>
          leaveFor(generatePath(routes.ArtistStoreItemDetail, { itemId: item.id ?? '', artistId }))
        }
      />
      {!hiddenNextBack && (
        <Box sx={{ display: 'flex', ml: 'auto', whiteSpace: 'nowrap' }}>
          <Button variant="text" {...buttons[left]} sx={storyButton}>
            <LeftIcon />
            {t(left)}
          </Button>
          <Button variant="text" {...buttons[right]} sx={storyButton}>
            {t(right)}
            <RightIcon />
          </Button>
        </Box>
      )}
    </Box>
  )
}
