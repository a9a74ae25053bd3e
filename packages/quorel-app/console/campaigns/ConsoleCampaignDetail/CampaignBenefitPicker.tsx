import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import IconButton from '@mui/material/IconButton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { ErrorMessage } from 'quorel-ui/fields/FieldMessage.tsx'
import { useFormWaitsFor } from '#/components/forms/Form'
import { useValueField } from '#/components/forms/useFormField'
import { FileOnItsWay } from '#/components/uploads/Stoppable'
import { useUpload } from '#/components/uploads/useUpload'
import { FormSection } from '#/console/shared/formSections'
import { useTranslator } from '#/i18n/useTranslator'
import type { Benefit } from './entrySlots'

const benefitTypeIcons = { audio: Icons.Audio, video: Icons.Video }

export function CampaignBenefitPicker({ name }: { name: string }) {
  const { t } = useTranslator('consoleCampaignDetail')
  const { field, error } = useValueField(name)
  const upload = useUpload('benefit', 'consoleCampaignDetail', { withExtension: false })
  useFormWaitsFor(upload.uploading)

  async function choose() {
    const chosen = await upload.choose()
    if (!chosen) return
    const type = chosen.file.type.includes('video') ? 'video' : 'audio'
    field.onChange({ uri: chosen.tmpPath, name: chosen.file.name, type } satisfies Benefit)
  }

  const description = (
    <>
      {t('addBenefitNote')}
      <br />
      {t('addBenefitDesc')}
    </>
  )
  return (
    <Box sx={{ mt: 2 }}>
      <FormSection title={t('addBenefit')} description={description}>
        {upload.uploading ? (
          <FileOnItsWay upload={upload} sx={{ height: 72 }} />
        ) : field.value ? (
          <BenefitFileChip benefit={field.value} onClick={choose} onRemove={() => field.onChange(null)} />
        ) : (
          <Button variant="outlined" size="small" onClick={choose} sx={{ alignSelf: 'start' }}>
            {t('selectFile')}
          </Button>
        )}
        <ErrorMessage error={error} />
      </FormSection>
    </Box>
  )
}

type ChipProps = { benefit: Benefit; onClick: () => void; onRemove: () => void }

function BenefitFileChip({ benefit, onClick, onRemove }: ChipProps) {
  const { t } = useTranslator('consoleCampaignDetail')
  const Icon = benefitTypeIcons[benefit.type]
  return (
    <Stack
      direction="row"
      sx={{ alignSelf: 'start', maxWidth: 1, borderRadius: '18px', bgcolor: 'grey.100' }}
    >
      <ButtonBase onClick={onClick} sx={{ minWidth: 0, gap: 2, pl: 3, borderRadius: 'inherit' }}>
        <Icon />
        <Typography variant="body2" component="span" noWrap>
          {benefit.name}
        </Typography>
      </ButtonBase>
      <IconButton
        size="small"
        aria-label={t('removeBenefit')}
        onClick={onRemove}
        sx={{ width: 36, height: 36 }}
      >
        <Icons.Close />
      </IconButton>
    </Stack>
  )
}
