import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, IconButton } from 'quorel-ui'
import { type ReactNode, useState } from 'react'
import { useFieldArray } from 'react-hook-form'
import { FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import { SnsLinkModal, SnsTypeDialog, TextLinkModal } from './linkDialogs'
import { type ProfileValues, profileLimits } from './profileForm'
import { type SnsType, snsNetworks, snsTypes } from './snsNetworks'

export function SnsLinksField() {
  const { t } = useTranslator('consoleMyProfileEdit')
  const { fields, append, remove } = useFieldArray<ProfileValues, 'sns'>({ name: 'sns' })
  const [step, setStep] = useState<'choosing' | SnsType>()
  const close = () => setStep(undefined)
  const free = snsTypes.filter((type) => !fields.some((link) => link.type === type))
  return (
    <FormSection title={t('snsLinkEditTitle')} description={t('snsLinkEditDesc')}>
      {fields.map(({ id, type, url }, index) => {
        const { name, Icon } = snsNetworks[type]
        return (
          <LinkRow key={id} icon={<Icon titleAccess={name} />} text={url} onRemove={() => remove(index)} />
        )
      })}
      {free.length > 0 && <AddButton onClick={() => setStep('choosing')} />}
      <SnsTypeDialog open={step === 'choosing'} types={free} onChoose={setStep} onClose={close} />
      {step && step !== 'choosing' && (
        <SnsLinkModal type={step} onSubmit={({ url }) => append({ type: step, url })} onClose={close} />
      )}
    </FormSection>
  )
}

export function TextLinksField() {
  const { t } = useTranslator('consoleMyProfileEdit')
  const { fields, append, remove } = useFieldArray<ProfileValues, 'textLink'>({ name: 'textLink' })
  const [isAdding, setAdding] = useState(false)
  return (
    <FormSection title={t('textLinkEditTitle')} description={t('textLinkEditDesc')}>
      {fields.map(({ id, content }, index) => (
        <LinkRow key={id} text={content} onRemove={() => remove(index)} />
      ))}
      {fields.length < profileLimits.textLinks && <AddButton onClick={() => setAdding(true)} />}
      {isAdding && <TextLinkModal onSubmit={append} onClose={() => setAdding(false)} />}
    </FormSection>
  )
}

function LinkRow({ icon, text, onRemove }: { icon?: ReactNode; text: string; onRemove: () => void }) {
  const { t } = useTranslator('frame')
  return (
    <Stack
      direction="row"
      sx={{ alignItems: 'center', gap: 3, pb: 2, borderBottom: 1, borderColor: 'divider' }}
    >
      {icon}
      <Typography variant="body2" sx={{ flex: 1, overflowWrap: 'anywhere' }}>
        {text}
      </Typography>
      <IconButton.Close aria-label={`${t('delete')} ${text}`} onClick={onRemove} />
    </Stack>
  )
}

function AddButton({ onClick }: { onClick: () => void }) {
  const { t } = useTranslator('consoleMyProfileEdit')
  return (
    <Button variant="outlined" onClick={onClick} sx={{ maxWidth: 200 }}>
      {t('add')}
    </Button>
  )
}
