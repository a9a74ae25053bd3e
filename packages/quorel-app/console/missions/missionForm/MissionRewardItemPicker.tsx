import Radio from '@mui/material/Radio'
import { useState } from 'react'
import { ConsoleItemsDocument } from '#/api/operations/console-items.generated'
import { ConsoleSearchField } from '#/console/shared/ConsoleSearchField'
import { ConsoleItemCardSkeleton } from '#/console/shared/items/ConsoleItemRow'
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
      skeleton={
        <ConsoleItemCardSkeleton>
          <Radio disabled sx={{ order: -1, alignSelf: 'center', p: 0 }} />
        </ConsoleItemCardSkeleton>
      }
      emptyMessage={t('emptyItemSelect')}
      submitText={() => t('addSelectedItem')}
      onPick={onPick}
    >
      {(item, isChosen) => <MissionRewardItemCard item={item} checked={isChosen} />}
    </PickerModal>
  )
}
