import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { useValueField } from '#/components/forms/useFormField'
import { StorageImage } from '#/components/media/StorageImage'
import { useTranslator } from '#/i18n/useTranslator'
import { currentPlatform } from '#/shell/device/platform'
import { SlotFrame } from '../SlotFrame'
import { CampaignBenefitPicker } from './CampaignBenefitPicker'
import { CampaignCardImagePicker } from './CampaignCardImagePicker'
import type { EntrySlot, Rarity } from './entrySlots'
import type { ImageTemplate } from './generateBannerImage'

const rarityIconUrls: Record<Rarity, string> = {
  common: 'images/rarity/RarityOne.svg',
  rare: 'images/rarity/RarityTwo.svg',
  superrare: 'images/rarity/RarityThree.svg',
}

type Props = { slot: EntrySlot; template?: ImageTemplate | null; back?: string }

export function CampaignEntrySlotCard({ slot: { id, rarity, number, hasBenefit }, template, back }: Props) {
  const { t } = useTranslator('consoleCampaignDetail')
  const { field, error } = useValueField(`items.${id}.front`)
  const name = `${t(rarity)}_${number}`
  return (
    <SlotFrame label={name} failed={!!error}>
      <Stack
        direction="row"
        sx={{ alignItems: 'center', gap: 2, pb: 3, borderBottom: 1, borderColor: 'grey.100' }}
      >
        <StorageImage target="common" src={rarityIconUrls[rarity]} height={20} alt="" />
        <Typography variant="h4" component="h3">
          {name}
        </Typography>
      </Stack>
      {error && (
        <Typography role="alert" variant="body2" color="error" align="center">
          {t('pleaseAddThumbnail')}
        </Typography>
      )}
      <CampaignCardImagePicker field={field} template={template} back={back} />
      {hasBenefit && currentPlatform() !== 'android' && (
        <CampaignBenefitPicker name={`items.${id}.benefit`} />
      )}
    </SlotFrame>
  )
}
