import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Button, IconButton } from 'quorel-ui'
import { useEffect, useRef, useState } from 'react'
import { convertToPixelCrop } from 'react-image-crop'
import { heightBelowHeader } from '#/components/layout/styleMixins'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { BaseLayout } from '../layout/BaseLayout'
import { FullScreenPageModal } from '../overlays/FullScreenPageModal'
import { CropFrame } from './CropFrame'
import { centredCropRect } from './cropArea'
import { cropImageToJpeg } from './cropImageToJpeg'
import type { Upload } from './useStorageUpload'

export type ImageEditModalProps = {
  open: boolean
  src: string
  /** Width by height of what is cut out. */
  ratio?: number
  onClose: () => void
  onUploadFile: (picture: Blob) => Promise<Upload>
  onSave: (uploaded: Upload, picture: Blob) => unknown
}

/** Cuts a picture to a fixed shape and uploads it. */
export const ImageEditModal = ({ open, onClose, ...props }: ImageEditModalProps) => (
  <FullScreenPageModal open={open} onClose={onClose}>
    <Editor {...props} onClose={onClose} />
  </FullScreenPageModal>
)

function Editor({
  src,
  ratio = 375 / 281,
  onClose,
  onUploadFile,
  onSave,
}: Omit<ImageEditModalProps, 'open'>) {
  const { t } = useTranslator('threadCreate')
  const { showError } = useMessage()
  const image = useRef<HTMLImageElement>(null)
  const [loaded, setLoaded] = useState(false)
  const [saving, setSaving] = useState(false)
  const [crop, setCrop] = useState(() => centredCropRect(1, 1, ratio))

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
      const cut = await cropImageToJpeg(
        picture,
        convertToPixelCrop(crop, picture.width, picture.height),
      ).catch(({ message }: Error) => {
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
        left: <IconButton.Back aria-label={t('frame:back')} onClick={onClose} sx={{ ml: '-8px' }} />,
        title: t('imageEditTitle'),
        right: (
          <Button variant="text" color="primary" size="small" loading={saving} onClick={save}>
            {t('keep')}
          </Button>
        ),
      }}
    >
      <Box
        sx={{
          height: 1,
          minHeight: heightBelowHeader,
          display: 'flex',
          alignItems: 'center',
          justifyContent: 'center',
          px: 2,
          overflow: 'hidden',
          bgcolor: 'black',
        }}
      >
        <CropFrame
          crop={crop}
          onChange={setCrop}
          aspect={ratio}
          label={t('imageEditDesc')}
          caption={
            <Typography variant="caption" component="p" sx={{ color: 'white', textAlign: 'center' }}>
              {t('imageEditDesc')}
            </Typography>
          }
        >
          <img
            ref={image}
            src={src}
            alt=""
            onLoad={({ currentTarget: { width, height } }) => {
              setCrop(centredCropRect(width, height, ratio))
              setLoaded(true)
            }}
            onError={() => {
              showError(t('canvasIsEmpty'))
              onClose()
            }}
          />
        </CropFrame>
      </Box>
    </BaseLayout>
  )
}
