import Fade from '@mui/material/Fade'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { visuallyHidden } from '@mui/utils'
import { useFormContext } from 'react-hook-form'
import { NftSalesType } from '#/api/enumerations/collections'
import { RadioField, TextInputField } from '#/components/forms/fields'
import { FormSection } from '#/console/shared/formSections'
import { SwitchField } from '#/console/shared/SwitchField'
import { useTranslator } from '#/i18n/useTranslator'
import { type CollectionValues, defaultNftSetting } from './collectionValues'

type Props = { readOnly?: boolean }

export function NftFields({ description, readOnly }: Props & { description: string }) {
  const { t } = useTranslator('consoleCollectionCreate')
  const { setValue } = useFormContext<CollectionValues>()
  return (
    <SwitchField
      name="hasNft"
      title={t('issuanceOfNFT')}
      description={description}
      disabled={readOnly}
      // A hidden royalty that is wrong would keep the form from being saved.
      onToggled={(isOn) =>
        isOn || setValue('nft', defaultNftSetting, { shouldValidate: true, shouldDirty: true })
      }
    >
      <Fade in>
        <Stack sx={{ gap: 4, mt: 2 }}>
          <NftSalesTypeField readOnly={readOnly} />
          <NftRoyaltyField readOnly={readOnly} />
        </Stack>
      </Fade>
    </SwitchField>
  )
}

function NftSalesTypeField({ readOnly }: Props) {
  const { t } = useTranslator('consoleCollectionCreate')
  return (
    <FormSection title={t('sellNFTLabel')} description={t('sellNFTDesc')}>
      <RadioField
        name="nft.salesType"
        titleProps={{ children: t('sellNFTLabel'), style: visuallyHidden }}
        listItems={[
          { value: NftSalesType.UserActivation, label: t('sellNormallyAndAllowUsers'), disabled: readOnly },
          { value: NftSalesType.NftSales, label: t('soldNFTItem'), disabled: readOnly },
        ]}
      />
    </FormSection>
  )
}

function NftRoyaltyField({ readOnly }: Props) {
  const { t } = useTranslator('consoleCollectionCreate')
  return (
    <FormSection title={t('royaltyNFTLabel')} description={t('royaltyNFTDesc')}>
      <TextInputField
        name="nft.chains.0.royalty"
        inputMode="decimal"
        autoComplete="off"
        slotProps={{ input: { readOnly, endAdornment: '%' } }}
        titleProps={{ children: t('royaltyNFTLabel'), style: visuallyHidden }}
        sx={{ my: 0, '& .MuiInputBase-root': { width: 120 } }}
      />
      <Typography variant="caption" color="error">
        {t('issuanceOfNFTNote')}
      </Typography>
    </FormSection>
  )
}
