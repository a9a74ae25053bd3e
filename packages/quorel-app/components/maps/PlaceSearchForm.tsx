import { IconButton, SearchInputField } from 'quorel-ui'
import { FormBox } from '#/components/layout/boxes'
import { useTranslator } from '#/i18n/useTranslator'

type Props = { onSubmit: (values: { keyword: string }) => unknown; onBack: () => void }

export function PlaceSearchForm({ onSubmit, onBack }: Props) {
  const { t } = useTranslator('consoleMissions')
  return (
    <FormBox
      role="search"
      onSubmit={(event) => {
        event.preventDefault()
        // For React this form lies inside the one that opened the search.
        event.stopPropagation()
        onSubmit({ keyword: String(new FormData(event.currentTarget).get('keyword')).trim() })
      }}
      sx={{ display: 'flex', alignItems: 'center', gap: 2, pl: 2, pr: 5, py: 2 }}
    >
      <IconButton.Back aria-label={t('frame:back')} onClick={onBack} />
      <SearchInputField name="keyword" t={t as (key: string) => string} type="search" autoFocus />
    </FormBox>
  )
}
