import Stack from '@mui/material/Stack'
import { Form } from '#/components/forms/Form'
import { SubmitButton } from '#/components/forms/SubmitButton'
import type { ViewProps } from '#/components/page'
import { ConsoleForm, SaveBar } from '#/console/shared/ConsoleForm'
import { useTranslator } from '#/i18n/useTranslator'
import { CampaignEntrySlotCard } from './CampaignEntrySlotCard'
import { campaignEntrySchema, type EntryValues, templatesOf, toSlots } from './entrySlots'
import type { useConsoleCampaignDetail } from './useConsoleCampaignDetail'

const nothingChosen: EntryValues = { items: {} }

export function CampaignEntryForm({
  state: { slots, cardTemplates, backs, generatingBacks },
  onCompleteBacks,
  onCampaignApply,
  onEntered,
}: ViewProps<typeof useConsoleCampaignDetail>) {
  const { t } = useTranslator('consoleCampaignDetail')
  return (
    // Backs that failed are asked for at every press, also while a slot is still empty.
    <div onSubmitCapture={onCompleteBacks}>
      <ConsoleForm
        id="campaign-item-form"
        namespace="consoleCampaignDetail"
        schema={campaignEntrySchema(slots)}
        defaultValues={nothingChosen}
        refusal={t('formError')}
        question={{
          title: t('entryModalTitle'),
          content: t('entryModalDesc'),
          okText: t('entryBtn'),
          once: true,
        }}
        onSave={onCampaignApply}
        success={t('success')}
        leave={onEntered}
        submit={null}
        sx={{ pt: 0 }}
      >
        <Stack sx={{ gap: 4 }}>
          {slots.map((slot) => (
            <CampaignEntrySlotCard
              key={slot.id}
              slot={slot}
              template={templatesOf(cardTemplates, slot.rarity)?.front}
              back={backs?.[slot.rarity]}
            />
          ))}
        </Stack>
        <CampaignEntryBar disabled={generatingBacks} />
      </ConsoleForm>
    </div>
  )
}

function CampaignEntryBar({ disabled }: { disabled: boolean }) {
  const { t } = useTranslator('consoleCampaignDetail')
  return (
    <SaveBar>
      <SubmitButton disabled={disabled}>{t('registerAndEnter')}</SubmitButton>
    </SaveBar>
  )
}

const usualSlots = toSlots({ superrare: { count: 1 }, rare: { count: 1 }, common: { count: 4 } })

export const CampaignEntrySlotsSkeleton = () => (
  <Form
    namespace="consoleCampaignDetail"
    schema={campaignEntrySchema([])}
    keptAs={null}
    onSubmit={() => {}}
    sx={{ bgcolor: 'transparent' }}
  >
    <Stack inert sx={{ gap: 4, pb: 5 }}>
      {usualSlots.map((slot) => (
        <CampaignEntrySlotCard key={slot.id} slot={slot} />
      ))}
    </Stack>
  </Form>
)
