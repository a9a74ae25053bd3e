import ButtonBase from '@mui/material/ButtonBase'
import { useState } from 'react'
import { CoverPicture } from '#/components/media/CoverPicture'
import { aboveTapArea } from '#/components/posts/PostCardLinkArea'
import { PictureViewer } from '#/components/viewer/PictureViewer'
import { useTranslator } from '#/i18n/useTranslator'

export function CommentImage({ uri }: { uri: string }) {
  const { t } = useTranslator('frame')
  const [open, setOpen] = useState(false)
  return (
    <>
      <ButtonBase
        aria-label={t('openImage')}
        onClick={() => setOpen(true)}
        sx={{
          display: 'block',
          width: 1,
          height: 255,
          my: 2,
          borderRadius: 2,
          bgcolor: 'grey.100',
          ...aboveTapArea,
        }}
      >
        <CoverPicture src={uri} />
      </ButtonBase>
      <PictureViewer uri={open && uri} onClose={() => setOpen(false)} />
    </>
  )
}
