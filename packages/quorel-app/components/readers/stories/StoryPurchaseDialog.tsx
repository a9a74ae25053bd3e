import Typography from '@mui/material/Typography'
import { DialogButton } from 'quorel-ui'
import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import { useTranslator } from '#/i18n/useTranslator'
import { PointsHeld, PricedLabel } from './prices'
import { offerOf, type Story } from './storyRules'

// Without a description the balance is shown.
const questions = {
  free: {
    title: 'confirmPurchaseFreeTitle',
    description: 'confirmPurchaseFreeDesc',
    confirm: 'getItForFree',
  },
  points: { title: 'confirmPurchasePointTitle', description: null, confirm: 'purchase' },
  cash: { title: 'confirmPurchaseCashTitle', description: 'confirmPurchaseCashDesc', confirm: 'purchase' },
} as const

interface Props {
  story: Story
  point?: number
  busy?: boolean
  onConfirm: () => void
  onClose: () => void
}

export function StoryPurchaseDialog({ story, point, busy, onConfirm, onClose }: Props) {
  const { t } = useTranslator('ownedItemDetail')
  const { title, description, confirm } = questions[offerOf(story)]
  return (
    <CenteredDialog
      open
      onClose={onClose}
      title={
        <Typography variant="h5" component="h2" sx={{ mb: 3, whiteSpace: 'pre-line' }}>
          {t(title, { title: story.item?.title ?? '' })}
        </Typography>
      }
      content={description ? t(description) : <PointsHeld point={point} mb={5} />}
      buttons={
        <DialogButton loading={busy} onClick={onConfirm}>
          <PricedLabel story={story} text={t(confirm)} />
        </DialogButton>
      }
      cancelText={t('cancel')}
    />
  )
}
