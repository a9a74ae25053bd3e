import Stack from '@mui/material/Stack'
import { Button, IconButton } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { useState } from 'react'
import { useValueField } from '#/components/forms/useFormField'
import { FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import { MissionRewardItemCard, type RewardItem } from './MissionRewardItemCard'
import { MissionRewardItemPicker } from './MissionRewardItemPicker'

const frame = { gap: 3, p: 3, border: 2, borderColor: 'grey.100', borderRadius: 2 }

export function MissionRewardSection({ defaultItem }: { defaultItem?: RewardItem | null }) {
  const { t } = useTranslator('consoleMissionCreate')
  const { field, error } = useValueField('reward.item.id')
  const [picked, setPicked] = useState<RewardItem>()
  const [isPicking, setPicking] = useState(false)
  const item = field.value && (picked ?? defaultItem)

  function onSelect(chosen: RewardItem) {
    setPicked(chosen)
    field.onChange(chosen.id)
  }

  return (
    <FormSection title={t('rewardLabel')} field="reward.item.id" description={t('rewardDesc')}>
      {item ? (
        <Stack direction="row" sx={frame}>
          <MissionRewardItemCard item={item} />
          <IconButton.Close
            aria-label={t('frame:clearSelection')}
            onClick={() => field.onChange('')}
            sx={{ mt: -2, mr: -2 }}
          />
        </Stack>
      ) : (
        <Button variant="outlined" onClick={() => setPicking(true)} sx={{ maxWidth: 200 }}>
          {t('add')}
        </Button>
      )}
      <ErrorMessage error={error} />
      {isPicking && <MissionRewardItemPicker onSelect={onSelect} onClose={() => setPicking(false)} />}
    </FormSection>
  )
}
