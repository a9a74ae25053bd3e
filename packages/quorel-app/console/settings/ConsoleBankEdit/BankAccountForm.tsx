import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { IconButton, InfoModal } from 'quorel-ui'
import { type ReactNode, useState } from 'react'
import type { UseFormReturn } from 'react-hook-form'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { HelpLink } from '#/components/links/HelpLink'
import { SaveButton } from '#/console/shared/ConsoleForm'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { DigitsField } from '../digits'

const bankAccountDefaults = { bankCode: '', branchCode: '', accountNumber: '', accountHolderName: '' }

export type BankAccountValues = typeof bankAccountDefaults

const bankAccountSchema: SchemaBuilder = (joi) => ({
  bankCode: joi.digits().length(4),
  branchCode: joi.digits().length(3),
  accountNumber: joi.digits().length(7),
  accountHolderName: joi.string().allow(''),
})

type Props = { onSubmit: (values: BankAccountValues, form: UseFormReturn<BankAccountValues>) => unknown }

export function BankAccountForm({ onSubmit }: Props) {
  const { t } = useTranslator('consoleBankEdit')
  return (
    <Form
      namespace="consoleBankEdit"
      marked
      schema={bankAccountSchema}
      defaultValues={bankAccountDefaults}
      onSubmit={onSubmit}
    >
      <CodeField name="bankCode" length={4}>
        <HelpLink
          href={import.meta.env.QUOREL_BANK_CODE_SEARCH_URL}
          color="primary"
          sx={{ display: 'block', mt: 4 }}
        >
          {t('linkToOtherBank')}
        </HelpLink>
      </CodeField>
      <CodeField name="branchCode" length={3} />
      <DigitsField name="accountNumber" length={7} />
      <TextInputField name="accountHolderName" />
      <SaveButton validOnly>{t('register')}</SaveButton>
      <Box sx={{ mt: 5, mb: 8, textAlign: 'center' }}>
        <HelpLink href={import.meta.env.QUOREL_CONTACT_URL} color="primary">
          {t('clickHere')}
        </HelpLink>
      </Box>
    </Form>
  )
}

interface CodeFieldProps {
  name: 'bankCode' | 'branchCode'
  length: number
  /** Stands under the text of its help. */
  children?: ReactNode
}

function CodeField({ name, length, children }: CodeFieldProps) {
  const { t } = useTranslator('consoleBankEdit')
  const [open, setOpen] = useState(false)
  const question = t(`${name}ModalTitle`)
  const title = (
    <>
      {t(`${name}Title`)}
      <IconButton.Help aria-label={question} onClick={() => setOpen(true)} sx={{ my: -2 }} />
    </>
  )
  return (
    <>
      <DigitsField
        name={name}
        length={length}
        titleProps={{ children: title }}
        inputProps={{ 'aria-label': t(`${name}Title`) }}
      />
      <InfoModal
        type="help"
        open={open}
        onClose={() => setOpen(false)}
        title={question}
        content={
          <>
            <Typography variant="body2" sx={{ whiteSpace: 'pre-line' }}>
              {t(`${name}ModalDesc`)}
            </Typography>
            {children}
          </>
        }
      />
    </>
  )
}
