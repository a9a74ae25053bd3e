import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber, ItemImageArea } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { MultipleItemsMissionFragment } from '#/api/fragments/items.generated'
import { RarityName } from '#/components/items/AttributeRow'
import { useTranslator } from '#/i18n/useTranslator'

interface RequiredItemRowProps {
  item: MultipleItemsMissionFragment | null
  requiredCount: number | null
  /** The last line. */
  children: ReactNode
}

export function RequiredItemRow({ item, requiredCount, children }: RequiredItemRowProps) {
  const { t } = useTranslator('missionDetail')
  return (
    <Card
      elevation={0}
      sx={{ display: 'flex', alignItems: 'center', gap: 4, p: 4, borderRadius: 2, bgcolor: 'grey.50' }}
    >
      <ItemImageArea size="x-small" src={item?.thumbnail?.front?.smallUri} />
      <Stack spacing={1} sx={{ flex: 1, minWidth: 0 }}>
        <Stack direction="row" sx={{ alignItems: 'center', gap: 3 }}>
          <Stack spacing={1} sx={{ flex: 1, minWidth: 0 }}>
            <Typography variant="h5" component="p" noWrap>
              {item?.title}
            </Typography>
            <Typography
              variant="caption"
              color="textSecondary"
              sx={{ display: 'flex', alignItems: 'center', gap: 1 }}
            >
              <RarityName item={item} namespace="missionDetail" />
            </Typography>
          </Stack>
          <Typography variant="caption" sx={{ display: 'flex', alignItems: 'baseline', gap: 1 }}>
            <EmphasizedNumber variant="h1">{requiredCount}</EmphasizedNumber>
            {t('sheet')}
          </Typography>
        </Stack>
        {children}
      </Stack>
    </Card>
  )
}
