import Box from '@mui/material/Box'
import Checkbox from '@mui/material/Checkbox'
import FormControlLabel from '@mui/material/FormControlLabel'
import { ScrollTag } from 'quorel-ui'
import { HoldingsGrid } from '#/components/items/HoldingsGrid'
import { ownedItemPath } from '#/components/items/itemPaths'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { Rehearsal } from '#/components/layout/Rehearsal'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { firstPageSize, type useMyOwnedItems } from './useMyOwnedItems'

const loadItemPage = () => import('../OwnedItemDetail/OwnedItemStandIn')

const filters = [
  ['general', 'general'],
  ['video', 'video'],
  ['audio', 'sound'],
  ['wallpaper', 'wallpaper'],
  ['ticket', 'ticket'],
  ['magazine', 'magazine'],
  ['merch', 'merch'],
] as const

export function MyOwnedItemsTemplate({ state, onFilter, onFilterResale }: ViewProps<typeof useMyOwnedItems>) {
  const { t } = useTranslator('ownedItems')
  const [first] = state.holdings
  return (
    <BaseLayout margin header={{ back: true, title: t('title') }}>
      <PageMeta />
      <ScrollTag
        tags={filters.map(([value, label]) => ({ value, label: t(label) }))}
        value={state.filter}
        onClick={onFilter}
      />
      {state.offersResale && (
        <FormControlLabel
          label={t('resaleFilter')}
          slotProps={{ typography: { variant: 'caption' } }}
          control={
            <Checkbox
              id="filterResale"
              checked={state.isResalable}
              onChange={(_, on) => onFilterResale(on)}
            />
          }
        />
      )}
      <Box sx={{ py: 3 }}>
        <HoldingsGrid
          {...state.paging}
          holdings={state.holdings}
          placeholders={firstPageSize}
          emptyMessage={t('portfolioEmptyMessage')}
        />
      </Box>
      {first && (
        <Rehearsal path={ownedItemPath({ id: first.id })} of={loadItemPage} props={{ like: first }} />
      )}
    </BaseLayout>
  )
}
