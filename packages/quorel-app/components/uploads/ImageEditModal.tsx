import Typography from '@mui/material/Typography'
import { Button, IconButton } from 'quorel-ui'
import { type ComponentProps, type ComponentType, useEffect, useRef, useState } from 'react'
import { convertToPixelCrop } from 'react-image-crop'
import { heightBelowHeader } from '#/components/layout/styleMixins'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { BaseLayout } from '../layout/BaseLayout'
import { FullScreenPageModal } from '../overlays/FullScreenPageModal'
import { CropFrame } from './CropFrame'
import { aspects, centredCropRect, RatioType } from './cropArea'
import { cropImageToJpeg } from './cropImageToJpeg'
import { Stoppable } from './Stoppable'
import type { Upload } from './useStorageUpload'

export type ImageEditToolbarProps = {
  ratioType: RatioType
  onChangeRatioType: (type: RatioType) => void
  onChangeRotate: () => void
}

type ImageEditModalProps = {
  open: boolean
  src: string
  /** Width by height of what is cut out. */
  ratio?: number
  /** Lets the user choose the shape, in place of `ratio`, and turn the picture. */
  Toolbar?: ComponentType<ImageEditToolbarProps>
  maxPixels?: number
  onClose: () => void
  onUploadFile: (picture: Blob) => Promise<Upload>
  /** The state of that upload. */
  sending?: ComponentProps<typeof Stoppable>['upload']
  onSave: (uploaded: Upload, picture: Blob) => unknown
}

const lowestFrame = 200
// The palette's greys turn light in a dark theme.
const darkGrey = '#222'

/** Cuts a picture and uploads it. */
export const ImageEditModal = ({ open, onClose, ...props }: ImageEditModalProps) => (
  <FullScreenPageModal open={open} onClose={onClose}>
    <Editor {...props} onClose={onClose} />
  </FullScreenPageModal>
)

function Editor({
  src,
  ratio = 375 / 281,
  Toolbar,
  maxPixels,
  onClose,
  onUploadFile,
  sending = {},
  onSave,
}: Omit<ImageEditModalProps, 'open'>) {
  const { t } = useTranslator('threadCreate')
  const { showError } = useMessage()
  const image = useRef<HTMLImageElement>(null)
  const [loaded, setLoaded] = useState(false)
  const [saving, setSaving] = useState(false)
  const [ratioType, setRatioType] = useState<RatioType>(RatioType.ORIGINAL)
  const [rotation, setRotation] = useState(0)
  const aspect = Toolbar ? aspects[ratioType] : ratio
  const [crop, setCrop] = useState(() => centredCropRect(1, 1, aspect))
  const [minHeight, setMinHeight] = useState<number>()

  function centreFrame({ width, height }: HTMLImageElement, shape?: number) {
    const largest = centredCropRect(width, height, shape)
    setCrop(largest)
    // A flat picture has no room for the usual least height.
    if (Toolbar) setMinHeight(Math.min(lowestFrame, (largest.height * height) / 100))
  }

  function chooseRatioType(type: RatioType) {
    if (!image.current || !loaded) return
    setRatioType(type)
    centreFrame(image.current, aspects[type])
  }

  const shown = useRef(true)
  useEffect(() => {
    shown.current = true
    return () => {
      shown.current = false
    }
  }, [])

  async function save() {
    const { current: picture } = image
    if (!picture || !loaded) return
    setSaving(true)
    try {
      const cut = await cropImageToJpeg(picture, convertToPixelCrop(crop, picture.width, picture.height), {
        maxPixels,
        rotation,
      }).catch(({ message }: Error) => {
        throw new Error(t(message, message))
      })
      const uploaded = await onUploadFile(cut)
      // Who left the editor meanwhile keeps the picture from before.
      if (shown.current) await onSave(uploaded, cut)
    } catch (error) {
      showError(error)
    } finally {
      setSaving(false)
    }
  }

  return (
    <BaseLayout
      header={{
        left: Toolbar ? (
          <IconButton.Close aria-label={t('frame:close')} color="white" onClick={onClose} sx={{ ml: -2 }} />
        ) : (
          <IconButton.Back size="medium" aria-label={t('frame:back')} onClick={onClose} sx={{ ml: -2 }} />
        ),
        title: t('imageEditTitle'),
        right: (
          <Button
            variant="text"
            color="primary"
            size="small"
            loading={saving}
            onClick={save}
            sx={Toolbar && { color: 'common.white' }}
          >
            {t('keep')}
          </Button>
        ),
      }}
      customNavigation={
        Toolbar && (
          <Toolbar
            ratioType={ratioType}
            onChangeRatioType={chooseRatioType}
            onChangeRotate={() => setRotation(rotation + 90)}
          />
        )
      }
      customNavigationSx={{ bgcolor: darkGrey }}
    >
      <Stoppable
        upload={sending}
        sx={{
          height: 1,
          minHeight: Toolbar ? 0 : heightBelowHeader,
          display: 'flex',
          alignItems: 'center',
          justifyContent: 'center',
          px: 2,
          overflow: 'hidden',
          bgcolor: Toolbar ? darkGrey : 'black',
          '& .ReactCrop__child-wrapper': { bgcolor: 'black' },
        }}
      >
        <CropFrame
          crop={crop}
          onChange={setCrop}
          aspect={aspect}
          minHeight={minHeight}
          plain={!!Toolbar}
          label={t('imageEditDesc')}
          caption={
            !Toolbar && (
              <Typography variant="caption" component="p" sx={{ color: 'white', textAlign: 'center' }}>
                {t('imageEditDesc')}
              </Typography>
            )
          }
        >
          <img
            ref={image}
            src={src}
            alt=""
            style={{ transform: `rotate(${rotation}deg)` }}
            onLoad={({ currentTarget }) => {
              centreFrame(currentTarget, aspect)
              setLoaded(true)
            }}
            onError={() => {
              showError(t('canvasIsEmpty'))
              onClose()
            }}
          />
        </CropFrame>
      </Stoppable>
    </BaseLayout>
  )
}
