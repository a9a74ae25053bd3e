import Box from '@mui/material/Box'
import Fade from '@mui/material/Fade'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { safeAreaInsets, styleMixins } from '#/components/layout/styleMixins'
import { SlideDots } from '#/components/media/SlideDots'
import { StorageImage } from '#/components/media/StorageImage'
import { useTranslator } from '#/i18n/useTranslator'
import { isTutorialSkipHidden } from '#/shell/config/tenantTraits'

type TutorialStepProps = {
  image: string
  index: number
  count: number
  onNext: () => void
  onSkip: () => void
}

const imageRatio = 1170 / 1125

export function TutorialStep({ image, index, count, onNext, onSkip }: TutorialStepProps) {
  const { t } = useTranslator()
  return (
    <Stack sx={{ position: 'relative', height: '100dvh', alignItems: 'center' }}>
      <Fade key={image} in timeout={400}>
        <Box
          sx={{
            width: 1,
            ...styleMixins.bgImageHeight(imageRatio),
            flexShrink: 1,
            minHeight: 160,
            '& img': { display: 'block', width: 1, height: 1, objectFit: 'cover' },
          }}
        >
          <StorageImage src={image} alt="" />
        </Box>
      </Fade>
      {!isTutorialSkipHidden() && (
        <Button
          variant="text"
          onClick={onSkip}
          sx={{
            position: 'absolute',
            top: `calc(10px + ${safeAreaInsets.safeAreaTop})`,
            right: 8,
            width: 'auto',
            px: 4,
            color: 'white',
            '&, &:hover': { bgcolor: 'rgba(0, 0, 0, 0.45)' },
          }}
        >
          {t('tutorialSkip')}
        </Button>
      )}
      <Typography variant="h2" component="h1" sx={{ mt: 6, px: 5, textAlign: 'center', textWrap: 'balance' }}>
        {t(`tutorialTitle${index}` as 'tutorialTitle0')}
      </Typography>
      <Typography
        variant="body2"
        color="textSecondary"
        sx={{ mt: 4, px: 5, textAlign: 'center', textWrap: 'balance', wordBreak: 'auto-phrase' }}
      >
        {t(`tutorialCaption${index}` as 'tutorialCaption0')}
      </Typography>
      <SlideDots count={count} index={index} sx={{ mt: 'auto', pt: 5, pb: 4 }} />
      <Button size="main" onClick={onNext} sx={{ mb: 7 }}>
        {t(index === count - 1 ? 'tutorialStart' : 'tutorialNext')}
      </Button>
    </Stack>
  )
}
