import { ScrollTag } from 'quorel-ui'
import { useState } from 'react'
import { ConsoleSearchField } from '#/console/shared/ConsoleSearchField'
import { useTranslator } from '#/i18n/useTranslator'
import type { ItemTypeFilter } from './useConsoleItems'

interface ConsoleItemSearchFormProps {
  type: ItemTypeFilter
  searchTerm: string
  onFilter: (type: ItemTypeFilter) => void
  onSearch: (searchTerm: string) => void
}

const tags = [
  ['general', 'all'],
  ['audio', 'sound'],
  ['video', 'video'],
  ['magazine', 'magazine'],
  ['wallpaper', 'wallpaper'],
  ['avatar', 'avatar'],
  ['merch', 'merch'],
  ['ticket', 'ticket'],
] as const

export function ConsoleItemSearchForm({ type, searchTerm, onFilter, onSearch }: ConsoleItemSearchFormProps) {
  const { t } = useTranslator('consoleItems')
  // A tag also drops what is typed but not yet searched for.
  const [taps, setTaps] = useState(0)
  return (
    <>
      <ConsoleSearchField
        key={taps}
        placeholder={t('searchTermPlaceholder')}
        value={searchTerm}
        onSearch={onSearch}
      />
      <ScrollTag<ItemTypeFilter>
        tags={tags.map(([value, text]) => ({ value, label: t(text) }))}
        value={type}
        onClick={(chosen) => {
          setTaps(taps + 1)
          onFilter(chosen)
        }}
      />
    </>
  )
}
