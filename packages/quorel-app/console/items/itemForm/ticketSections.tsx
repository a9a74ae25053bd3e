import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { visuallyHidden } from '@mui/utils'
import { DatePickerField, RadioButtons, Select } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { useFieldArray, useFormContext } from 'react-hook-form'
import { DateTimeField } from '#/components/forms/dateFields'
import { useGroupError, useValueField } from '#/components/forms/useFormField'
import { useConfirm } from '#/components/overlays/confirm'
import { FormSection } from '#/console/shared/formSections'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import {
  ItemFormNumberField,
  ItemFormTextField,
  ItemFormToggleField,
  ItemHelpLink,
  RemoveRowButton,
  RowsHeader,
} from './itemFields'
import { type ItemField, useItemForm } from './itemFormContext'
import { type ItemFormValues, personalInformationChoices, takenOf } from './itemFormValues'

const days = 'metadata.ticket.throughTicket'
const mostDays = 3

export function ThroughTicketFields() {
  const { t, stored } = useItemForm()
  const { getValues, trigger } = useFormContext<ItemFormValues>()
  const { fields, append, replace, remove } = useFieldArray<ItemFormValues, typeof days>({ name: days })
  const confirm = useConfirm()
  const error = useGroupError(days)
  const isLocked = takenOf(stored) > 0

  async function removeDay(index: number) {
    const name = getValues(`${days}.${index}.name`)
    const question = {
      title: t('removeSubTicketTitle', { name }),
      content: t('removeSubTicketDesc'),
      okText: t('remove'),
      cancelText: t('close'),
    }
    if (name && !(await confirm(question))) return
    remove(index)
    void trigger(days)
  }

  return (
    <ItemFormToggleField
      name="metadata.ticket.isThroughTicket"
      title={t('throughTicketLabel')}
      description={t('throughTicketDesc')}
      disabled={isLocked}
      onToggled={(isOn) => replace(isOn ? [{ name: '' }] : [])}
    >
      <RowsHeader
        onAdd={fields.length < mostDays ? () => append({ name: '' }) : undefined}
        disabled={isLocked}
      >
        {t('subTicketName')}
      </RowsHeader>
      <div>
        {fields.map(({ id }, index) => (
          <Stack key={id} direction="row" sx={{ gap: 3 }}>
            <Box sx={{ flex: 1 }}>
              <ItemFormTextField
                name={`${days}.${index}.name`}
                hiddenTitle={t('subTicketName')}
                placeholder={t('subTicketNamePlaceholder')}
                slotProps={{ htmlInput: { readOnly: isLocked } }}
              />
            </Box>
            <RemoveRowButton disabled={isLocked} onClick={() => removeDay(index)} />
          </Stack>
        ))}
        {!fields.length && <ErrorMessage error={error} />}
      </div>
    </ItemFormToggleField>
  )
}

export function TicketExpirationField() {
  const { t } = useItemForm()
  const { field, error } = useValueField('metadata.ticket.expirationTerm')
  return (
    <FormSection title={t('expirationDateLabel')} description={t('expirationDateDesc')}>
      <Select
        {...field}
        aria-label={t('expirationDateLabel')}
        listItems={[
          { value: 'unlimited', label: t('unlimited') },
          { value: 'halfyear', label: t('6months') },
          { value: 'oneyear', label: t('1year') },
        ]}
        value={field.value ?? 'unlimited'}
        onChange={(term) => field.onChange(term === 'unlimited' ? null : term)}
        error={!!error}
        helperText={error?.message}
      />
    </FormSection>
  )
}

export function MerchReceptionEndField() {
  const { t } = useItemForm()
  const { field, error } = useValueField('metadata.merch.receptionPeriod.endedAt')
  return (
    <FormSection
      title={t('appDeadlineLabel')}
      field="metadata.merch.receptionPeriod.endedAt"
      description={t('appDeadlineDesc')}
    >
      <DatePickerField
        {...field}
        title={t('appDeadlineLabel')}
        titleProps={{ style: visuallyHidden }}
        placeholder={t('appDeadlinePlaceholder')}
        error={error}
        textFieldProps={{ sx: { my: 0 } }}
      />
    </FormSection>
  )
}

export function PersonalInformationRequirementField() {
  const { t } = useItemForm()
  const { field, error } = useValueField('personalInformationRequirements')
  const listItems = Object.keys(personalInformationChoices).map((value) => ({
    value,
    label: translateLabel(`consoleItemCreate.personalInformationRequirementsType.${value}`),
  }))
  return (
    <FormSection
      title={t('personalInformationRequirementsLabel')}
      description={t('personalInformationRequirementsDesc')}
    >
      <RadioButtons {...field} listItems={listItems} error={error} />
    </FormSection>
  )
}

export function AssignedNumberFields() {
  const { t, write } = useItemForm()
  return (
    <ItemFormToggleField
      name="hasAssignedNumber"
      title={t('ticketNumberLabel')}
      description={[t('ticketNumberDesc1'), t('ticketNumberDesc2'), t('ticketNumberDesc3')].join('\n')}
      onToggled={(isOn) => {
        if (isOn) return
        write('metadata.ticket.assignedNumberPrefix', null)
        write('metadata.ticket.startAssignedNumber', null)
      }}
    >
      <Box
        sx={{ display: 'grid', gridTemplateColumns: 'repeat(auto-fit, minmax(220px, 1fr))', columnGap: 3 }}
      >
        <ItemFormTextField name="metadata.ticket.assignedNumberPrefix" autoCapitalize="characters" />
        <ItemFormNumberField name="metadata.ticket.startAssignedNumber" />
      </Box>
    </ItemFormToggleField>
  )
}

type MomentProps = {
  name: ItemField
  texts: 'shareDistributionEndedAt' | 'resalePeriodStartedAt' | 'resalePeriodEndedAt'
  description?: string
}

function MomentField({ name, texts, description }: MomentProps) {
  const { t } = useItemForm()
  return (
    <DateTimeField
      name={name}
      titleProps={{ children: t(`${texts}Title`) }}
      description={description}
      descriptionProps={{ variant: 'caption', component: 'p' }}
      placeholder={t(`${texts}Placeholder`)}
      textFieldProps={{ sx: { mb: 0 } }}
    />
  )
}

export function TicketDistributionFields() {
  const { t, write } = useItemForm()
  return (
    <ItemFormToggleField
      name="metadata.ticket.distributionEnabled"
      title={t('shareEnabledLabel')}
      description={t('shareEnabledDesc')}
      onToggled={(isOn) => isOn || write('metadata.ticket.distributionEndedAt', null)}
    >
      <MomentField
        name="metadata.ticket.distributionEndedAt"
        texts="shareDistributionEndedAt"
        description={t('shareDistributionEndedAtDesc')}
      />
    </ItemFormToggleField>
  )
}

export function ResalePeriodFields() {
  const { t, write } = useItemForm()
  const description = (
    <Stack sx={{ mt: 3, gap: 1 }}>
      <ItemHelpLink href={runtimeConfig.helpUrl}>{t('resaleEnabledNote')}</ItemHelpLink>
      <Typography variant="caption" color="textSecondary">
        {t('resaleEnabledDesc')}
      </Typography>
    </Stack>
  )
  return (
    <ItemFormToggleField
      name="resaleEnabled"
      title={t('resaleEnabledLabel')}
      description={description}
      onToggled={(isOn) => {
        if (isOn) return
        write('metadata.ticket.resalePeriod.startedAt', null)
        write('metadata.ticket.resalePeriod.endedAt', null)
      }}
    >
      <MomentField
        name="metadata.ticket.resalePeriod.startedAt"
        texts="resalePeriodStartedAt"
        description={t('resalePeriodStartedAtDesc')}
      />
      <MomentField name="metadata.ticket.resalePeriod.endedAt" texts="resalePeriodEndedAt" />
    </ItemFormToggleField>
  )
}
