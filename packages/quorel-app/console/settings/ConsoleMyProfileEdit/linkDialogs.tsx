import InputAdornment from '@mui/material/InputAdornment'
import { MenuListItem } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { DefaultValues, FieldValues } from 'react-hook-form'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import { SaveButton } from '#/console/shared/ConsoleForm'
import { ConsoleModalPage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { snsLinkSchema, type TextLink, textLinkSchema } from './profileForm'
import { type SnsType, snsNetworks } from './snsNetworks'

type Adding<Values> = { onSubmit: (values: Values) => void; onClose: () => void }

const addressInput = { inputMode: 'url', autoCapitalize: 'none', spellCheck: false }

interface SnsTypeDialogProps {
  open: boolean
  types: SnsType[]
  onChoose: (type: SnsType) => void
  onClose: () => void
}

export function SnsTypeDialog({ types, onChoose, ...dialog }: SnsTypeDialogProps) {
  const { t } = useTranslator('consoleMyProfileEdit')
  const rows = types.map((type) => {
    const { name, Icon } = snsNetworks[type]
    return <MenuListItem key={type} title={name} icon={<Icon />} onClick={() => onChoose(type)} />
  })
  return <CenteredDialog {...dialog} title={t('selectSnsType')} content={rows} cancelText={t('cancel')} />
}

export function SnsLinkModal({ type, ...adding }: Adding<{ url: string }> & { type: SnsType }) {
  const { t } = useTranslator('consoleMyProfileEdit')
  const { name, Icon } = snsNetworks[type]
  const startAdornment = (
    <InputAdornment position="start">
      <Icon />
    </InputAdornment>
  )
  return (
    <LinkModal {...adding} title={t('snsLinkEditTitle')} schema={snsLinkSchema} empty={{ url: '' }}>
      <TextInputField
        name="url"
        variant="standard"
        sx={{ '& .MuiInputBase-root': { bgcolor: 'transparent' } }}
        slotProps={{ input: { startAdornment }, htmlInput: { ...addressInput, 'aria-label': name } }}
      />
    </LinkModal>
  )
}

export function TextLinkModal(adding: Adding<TextLink>) {
  const { t } = useTranslator('consoleMyProfileEdit')
  return (
    <LinkModal
      {...adding}
      title={t('textLinkEditTitle')}
      schema={textLinkSchema}
      empty={{ content: '', uri: '' }}
    >
      <TextInputField name="content" />
      <TextInputField name="uri" slotProps={{ htmlInput: addressInput }} />
    </LinkModal>
  )
}

interface LinkModalProps<Values> extends Adding<Values> {
  title: string
  schema: SchemaBuilder
  empty: DefaultValues<Values>
  children: ReactNode
}

function LinkModal<Values extends FieldValues>({
  title,
  schema,
  empty,
  onSubmit,
  onClose,
  children,
}: LinkModalProps<Values>) {
  const { t } = useTranslator('consoleMyProfileEdit')
  return (
    <ConsoleModalPage open onClose={onClose} title={title} margin>
      <Form<Values>
        namespace="consoleMyProfileEdit"
        schema={schema}
        defaultValues={empty}
        keptAs={null}
        onSubmit={(values) => {
          onSubmit(values)
          onClose()
        }}
        sx={{ py: 5, bgcolor: 'transparent' }}
      >
        {children}
        <SaveButton validOnly>{t('register')}</SaveButton>
      </Form>
    </ConsoleModalPage>
  )
}
