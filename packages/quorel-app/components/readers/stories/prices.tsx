import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { offerOf, type Story } from './storyRules'

const row = { display: 'inline-flex', alignItems: 'center', justifyContent: 'center', gap: 1 }

/** A button's words with the story's price, if it has one. In English the price follows them. */
export function PricedLabel({ story, text }: { story: Story; text: string }) {
  const offer = offerOf(story)
  if (offer === 'free') return text
  return (
    <Box component="span" sx={{ ...row, '&:lang(en)': { flexDirection: 'row-reverse' } }}>
      <Box component="span" sx={{ ...row, whiteSpace: 'nowrap' }}>
        {offer === 'cash' ? '¥ ' : <Icons.Point sx={{ fontSize: 18, color: 'inherit' }} />}
        {story.item?.formattedPrice}
      </Box>
      {text}
    </Box>
  )
}

export function PointsHeld({ point = 0, mb }: { point?: number; mb: number }) {
  const { t } = useTranslator('ownedItemDetail')
  return (
    <Typography variant="body2" sx={{ ...row, mb }}>
      {t('pointHelp')}
      <Icons.Point sx={{ fontSize: 16 }} />
      <span>{formatAmount(point)}</span>
    </Typography>
  )
}
