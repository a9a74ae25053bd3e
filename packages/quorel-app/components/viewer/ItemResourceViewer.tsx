import Box from '@mui/material/Box'
import { Fade } from 'quorel-ui'
import type { HeldItem } from '#/components/items/itemRecords'
import { PageHeader } from '#/components/layout/PageHeader'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import type { MediaResource } from '#/components/players/resources'
import { DrmResourceImage } from './DrmResourceImage'
import { type ItemImage, ItemImageGallery } from './ItemImageGallery'
import { ItemNotFound, ViewerCloseButton } from './parts'
import { useScreenProtection } from './screenProtection'
import { usePinchZoom } from './usePinchZoom'

interface FacesProps {
  open: boolean
  onClose: () => void
  /** The two faces of a card … */
  thumbnail?: HeldItem['thumbnail']
  isFlipped?: boolean
  /** … or a single picture. */
  resource?: MediaResource | null
}

interface ItemResourceViewerProps extends FacesProps {
  /** Shows the gallery of `images` instead. */
  showMultipleImage?: boolean
  images?: readonly (ItemImage | null)[] | null
  /** Protected faces are made ready while the viewer is still closed. */
  isDrm?: boolean | null
}

/** A picture on the whole screen. */
export function ItemResourceViewer({
  open,
  showMultipleImage = false,
  images,
  isDrm,
  ...faces
}: ItemResourceViewerProps) {
  const { onClose } = faces
  const showsFaces = open && !showMultipleImage
  useScreenProtection(open)
  usePinchZoom(showsFaces)
  return (
    <>
      <FullScreenPageModal open={showsFaces} keepMounted={!!isDrm} onClose={onClose}>
        <Fade in={showsFaces} sx={{ height: 1 }}>
          <ItemResourceFaces {...faces} open={showsFaces} />
        </Fade>
      </FullScreenPageModal>
      <FullScreenPageModal open={showMultipleImage} onClose={onClose}>
        <Fade in>
          <ItemImageGallery images={images} onClose={onClose} />
        </Fade>
      </FullScreenPageModal>
    </>
  )
}

function ItemResourceFaces({ open, onClose, thumbnail, isFlipped, resource }: FacesProps) {
  // A card without a back shows its front on both sides.
  const showsBack = !!isFlipped && !!thumbnail?.back
  return (
    <Box
      sx={{
        height: 1,
        pt: safeAreaInsets.safeAreaTop,
        pb: safeAreaInsets.safeAreaBottom,
        overflow: 'hidden',
      }}
    >
      <PageHeader bgcolor="transparent" left={<ViewerCloseButton onClose={onClose} />} />
      {!thumbnail && !resource && <ItemNotFound />}
      <Face resource={resource} open={open} />
      <Face resource={thumbnail?.front} open={open} hidden={showsBack} />
      <Face resource={thumbnail?.back} open={open} hidden={!showsBack} />
    </Box>
  )
}

type FaceProps = { resource?: MediaResource | null; open: boolean; hidden?: boolean }

// Hidden, not taken away: turning the card fetches nothing again.
const Face = ({ resource, open, hidden }: FaceProps) =>
  resource && (
    <Box hidden={hidden} sx={{ height: 1 }}>
      <DrmResourceImage resource={resource} open={open && !hidden} />
    </Box>
  )
