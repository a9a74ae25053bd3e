import Box from '@mui/material/Box'
import Radio from '@mui/material/Radio'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import { ItemImageAreaSkeleton } from 'quorel-ui'
import { useState } from 'react'
import { ConsoleItemsDocument } from '#/api/operations/console-items.generated'
import { ConsoleSearchField } from '#/console/shared/ConsoleSearchField'
import { PickerModal } from '#/console/shared/PickerModal'
import { useTranslator } from '#/i18n/useTranslator'
import { itemsOf } from '#/shell/data/connection'
import { usePagedList } from '#/shell/data/usePagedList'
import { MissionRewardItemCard, type RewardItem } from './MissionRewardItemCard'

type Props = { onSelect: (item: RewardItem) => void; onClose: () => void }

const plain = (text?: string | null) => (text ?? '').normalize('NFKC').toLowerCase()

/** Asks for the artist's items as it is drawn. */
export function MissionRewardItemPicker({ onSelect, onClose }: Props) {
  const { t } = useTranslator('consoleMissionCreate')
  const [keyword, setKeyword] = useState('')
  const list = usePagedList({
    query: ConsoleItemsDocument,
    variables: {},
    list: (data) => data.artistItems,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    keep: ({ title }) => plain(title).includes(plain(keyword)),
  })

  function onPick([id]: string[]) {
    // The marked item may be one that the keyword hides.
    const item = itemsOf(list.data?.artistItems).find((item) => item.id === id)
    if (!item) return false
    onSelect(item)
  }

  return (
    <PickerModal
      clearable
      onClose={onClose}
      title={t('itemSelection')}
      list={list}
      filter={
        <ConsoleSearchField placeholder={t('keywordPlaceholder')} value={keyword} onSearch={setKeyword} />
      }
      skeleton={<RewardItemSkeleton />}
      emptyMessage={t('emptyItemSelect')}
      submitText={() => t('addSelectedItem')}
      onPick={onPick}
    >
      {(item, isChosen) => <MissionRewardItemCard item={item} checked={isChosen} />}
    </PickerModal>
  )
}

const RewardItemSkeleton = () => (
  <Stack direction="row" sx={{ gap: 3, p: 3, border: 2, borderColor: 'grey.100', borderRadius: 2 }}>
    <Radio disabled sx={{ alignSelf: 'center', p: 0 }} />
    <ItemImageAreaSkeleton size="small" />
    <Box sx={{ flex: 1 }}>
      <Skeleton />
      <Skeleton />
      <Skeleton width="50%" />
    </Box>
  </Stack>
)
