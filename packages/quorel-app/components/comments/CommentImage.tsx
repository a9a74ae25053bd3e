import ButtonBase from '@mui/material/ButtonBase'
import { CoverPicture } from '#/components/cards/CoverPicture'
import { aboveTapArea } from '#/components/posts/PostCardLinkArea'
import { useTranslator } from '#/i18n/useTranslator'

export function CommentImage({ uri }: { uri: string }) {
  const { t } = useTranslator('frame')
  return (
    <ButtonBase
      aria-label={t('openImage')}
      sx={{ display: 'block', width: 1, height: 255, my: 2, borderRadius: '8px', bgcolor: 'grey.100', ...aboveTapArea }}
    >
      <CoverPicture src={uri} />
    </ButtonBase>
  )
}
