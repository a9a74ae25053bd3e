import Box from '@mui/material/Box'
import Radio from '@mui/material/Radio'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ItemSelectBoxFragment } from '#/api/fragments/items.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { ConsoleItemPicture } from '#/console/shared/items/ConsoleItemRow'
import { ConsoleItemStatusChips } from '#/console/shared/items/ConsoleItemStatusChips'
import { useTranslator } from '#/i18n/useTranslator'
import type { StoredMission } from './missionValues'

type StoredItem = NonNullable<NonNullable<StoredMission['reward']>['item']>['item']
export type RewardItem = ItemSelectBoxFragment | NonNullable<StoredItem>

/** What stands in the frame of the chosen reward, and with `checked` in that of the picker's row. */
export function MissionRewardItemCard({ item, checked }: { item: RewardItem; checked?: boolean }) {
  const { t } = useTranslator('consoleMissionCreate')
  const { salesStatus, isPublished, isDrm, isPremium } = item
  return (
    <>
      {checked !== undefined && (
        <Box inert aria-hidden sx={{ alignSelf: 'center' }}>
          <Radio checked={checked} sx={{ p: 0 }} />
        </Box>
      )}
      <ConsoleItemPicture src={item.thumbnail?.front?.smallUri} />
      <Stack sx={{ flex: 1, minWidth: 0, gap: 1 }}>
        <ConsoleItemStatusChips {...{ salesStatus, isPublished, isDrm, isPremium }} />
        <Typography variant="h6" component="p" sx={styleMixins.lineCamp(2)}>
          {item.title}
        </Typography>
        <Typography variant="caption" color="textSecondary">
          {t('issuedNumber', { number: item.issuedNumber ?? '∞' })}
        </Typography>
      </Stack>
    </>
  )
}
