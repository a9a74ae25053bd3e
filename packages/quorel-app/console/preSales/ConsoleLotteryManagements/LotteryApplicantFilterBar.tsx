import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { Button, Icons } from 'quorel-ui'
import { useState } from 'react'
import type { PreSaleItemFilterFragment } from '#/api/fragments/items.generated'
import { useTranslator } from '#/i18n/useTranslator'
import type { PreSaleLotteryApplicantFilterInputs as Filters } from '#/schema/types.generated'
import { FilterSheet, type FilterSheetProps } from './FilterSheet'
import { ticketEntries, ticketSummary } from './rules'

interface Props {
  items: readonly PreSaleItemFilterFragment[]
  maxChoice: number
  filters: Filters
  onFilters: (change: Filters) => void
}

export function LotteryApplicantFilterBar({ items, maxChoice, filters, onFilters }: Props) {
  const { t } = useTranslator('consoleLotteryManagements')
  const { choices, choiceNumber } = filters
  const tickets = ticketEntries(items)
  const numbers = Array.from({ length: maxChoice }, (_, index) => ({
    value: index + 1,
    label: t('choiceText', { number: index + 1 }),
  }))
  return (
    <Stack direction="row" sx={{ gap: 2 }}>
      <Filter
        title={t('ticketName')}
        summary={ticketSummary(tickets, choices ?? [])}
        entries={tickets}
        chosen={choices ?? []}
        multiple
        onSave={(tokens) => onFilters({ choices: tokens })}
      />
      <Filter
        title={t('choice')}
        summary={choiceNumber ? { title: t(`choice${choiceNumber}`) } : undefined}
        entries={numbers}
        chosen={choiceNumber ? [choiceNumber] : []}
        onSave={([number]) => onFilters({ choiceNumber: number })}
      />
    </Stack>
  )
}

const looks = {
  set: {
    '&, &:hover': {
      color: 'primary.main',
      borderColor: 'primary.main',
      boxShadow: 'inset 0 0 0 1px',
      bgcolor: 'secondary.light',
    },
  },
  unset: { borderColor: 'grey.300', color: 'text.secondary' },
}

function Filter<Value extends string | number>({
  summary,
  ...sheet
}: Omit<FilterSheetProps<Value>, 'onClose'> & { summary?: { title: string; more?: string } }) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <Button
        variant="outlined"
        size="small"
        aria-haspopup="dialog"
        endIcon={<Icons.DownArrow />}
        onClick={() => setOpen(true)}
        sx={{ maxWidth: '60%', ...looks[summary ? 'set' : 'unset'] }}
      >
        <Box component="span" sx={{ overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' }}>
          {summary?.title ?? sheet.title}
        </Box>
        {summary?.more}
      </Button>
      {open && <FilterSheet {...sheet} onClose={() => setOpen(false)} />}
    </>
  )
}
