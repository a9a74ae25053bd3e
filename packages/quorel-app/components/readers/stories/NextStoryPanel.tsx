import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Typography from '@mui/material/Typography'
import { Button, Icons, ItemImageArea } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { PointsHeld, PricedLabel } from './prices'
import { isOwned, offerOf, type Story } from './storyRules'

interface Props {
  story: Story
  /** While it lies beside the screen. */
  inert: boolean
  point?: number
  purchasingItem?: boolean
  onOpen: (story: Story) => void
  onGoToFirstPage: () => void
  onOpenComments: () => void
}

const column = { display: 'flex', flexDirection: 'column', alignItems: 'center' } as const

/** Stands after the last page and leads to the next story. */
export function NextStoryPanel({ inert, onGoToFirstPage, onOpenComments, ...action }: Props) {
  const { t } = useTranslator('ownedItemDetail')
  const { item } = action.story
  return (
    <Box
      component="section"
      inert={inert}
      sx={{
        ...column,
        justifyContent: 'center',
        gap: 5,
        height: 1,
        px: 5,
        bgcolor: 'background.default',
        // On a phone held sideways the card stands beside the rest, between header and bar.
        '@media (max-height: 500px)': { flexDirection: 'row', gap: 8 },
      }}
    >
      <ItemImageArea size="medium" src={item?.thumbnail?.front?.mediumUri ?? ''} />
      <Box sx={{ ...column, gap: 5 }}>
        <Typography variant="h5" component="h2" sx={{ textAlign: 'center' }}>
          {item?.title}
        </Typography>
        <StoryAction {...action} />
        <Box sx={{ display: 'grid', gridTemplateColumns: '1fr auto 1fr', columnGap: 1, minWidth: 280 }}>
          <Button variant="text" onClick={onGoToFirstPage}>
            {t('firstPage')}
          </Button>
          <Divider orientation="vertical" />
          <Button variant="text" startIcon={<Icons.Reply />} onClick={onOpenComments}>
            {t('comments')}
          </Button>
        </Box>
      </Box>
    </Box>
  )
}

function StoryAction({
  story,
  point,
  purchasingItem,
  onOpen,
}: Pick<Props, 'story' | 'point' | 'purchasingItem' | 'onOpen'>) {
  const { t } = useTranslator('ownedItemDetail')
  const offer = isOwned(story) ? undefined : offerOf(story)
  if (offer === 'points' && !runtimeConfig.modules.prepaidPoint) return null
  return (
    <Box sx={column}>
      {offer === 'points' && <PointsHeld point={point} mb={2} />}
      <Button
        variant="contained"
        size="main"
        loading={offer === 'free' && purchasingItem}
        onClick={() => onOpen(story)}
      >
        {offer ? (
          <PricedLabel story={story} text={t(offer === 'free' ? 'readMagazineFree' : 'purchaseMagazine')} />
        ) : (
          t('readNextStory')
        )}
      </Button>
    </Box>
  )
}
