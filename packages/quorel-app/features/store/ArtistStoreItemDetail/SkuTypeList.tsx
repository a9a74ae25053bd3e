import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { type MoneyUnit, moneyUnitOf } from '#/components/billing/bill'
import { Money } from '#/components/billing/Money'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { type Unit, unitRemainder } from './purchaseState'
import type { ShownItem } from './useStoreItem'

export interface SkuTypeListProps {
  item: ShownItem
  /** The id of the chosen variant. */
  value?: string
  onSelect: (skuId: string | undefined) => void
  disabled?: boolean
  /** Left out where a choice is never asked for; false keeps the line's room. */
  hasAlertText?: boolean
}

export function SkuTypeList({ item, value, onSelect, disabled, hasAlertText }: SkuTypeListProps) {
  const { t } = useTranslator('storeItemDetail')
  const units = item.skuSettings?.units
  if (!units?.length) return null
  return (
    <Stack role="group" aria-label={t('types')} sx={{ gap: 2 }}>
      {hasAlertText !== undefined && (
        <Stack
          direction="row"
          sx={{ gap: 1, alignItems: 'center', visibility: hasAlertText ? 'visible' : 'hidden' }}
        >
          <Icons.Error color="error" sx={{ fontSize: 16 }} />
          <Typography variant="caption" color="error">
            {t('types')}
          </Typography>
        </Stack>
      )}
      <Typography variant="h6" component="h2">
        {t('types')}
      </Typography>
      <Stack direction="row" sx={{ gap: 2, mx: -5, px: 5, overflowX: 'auto', ...styleMixins.hideScrollbar }}>
        {units.map((unit) => (
          <SkuUnitChip
            key={unit.id}
            skuUnit={unit}
            moneyUnit={moneyUnitOf(item.paymentType)}
            active={unit.id === value}
            disabled={disabled}
            onClick={() => onSelect(unit.id === value ? undefined : unit.id)}
          />
        ))}
      </Stack>
    </Stack>
  )
}

function stockMark(unit: Unit) {
  const remaining = unitRemainder(unit)
  if (remaining === null) return null
  return remaining > 9 ? '◯' : remaining ? '△' : '×'
}

interface SkuUnitChipProps {
  skuUnit: Unit
  moneyUnit: MoneyUnit
  active: boolean
  disabled?: boolean
  onClick: () => void
}

function SkuUnitChip({ skuUnit, moneyUnit, active, disabled, onClick }: SkuUnitChipProps) {
  const mark = stockMark(skuUnit)
  return (
    <ButtonBase
      aria-pressed={active}
      disabled={disabled}
      onClick={onClick}
      sx={{
        flexShrink: 0,
        flexDirection: 'column',
        minWidth: 76,
        maxWidth: 220,
        minHeight: 44,
        px: 3,
        py: 2,
        border: 1,
        borderColor: active ? 'primary.main' : 'divider',
        borderRadius: 2,
        bgcolor: active ? 'primary.main' : 'background.default',
        color: active ? 'primary.contrastText' : 'text.primary',
        opacity: disabled ? 0.4 : 1,
        '& .MuiTypography-root': { color: 'inherit' },
      }}
    >
      <Typography variant="h6" component="span" sx={styleMixins.lineCamp(2)}>
        {skuUnit.unitName}
      </Typography>
      <Stack direction="row" sx={{ gap: 2, alignItems: 'center' }}>
        {!!skuUnit.price && <Money amount={skuUnit.price} unit={moneyUnit} size="small" />}
        {mark && <Typography variant="caption">{mark}</Typography>}
      </Stack>
    </ButtonBase>
  )
}
