import Checkbox from '@mui/material/Checkbox'
import FormControlLabel from '@mui/material/FormControlLabel'
import Stack from '@mui/material/Stack'
import type { ButtonProps } from 'quorel-ui'
import { type MouseEventHandler, useState } from 'react'
import { StepButtons } from '#/components/layout/StepButtons'
import type { Namespace } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

interface ConsentFormProps {
  /** Holds `checkBoxLabel`, `submit` and `back`. */
  namespace: Namespace
  /** The button: an `href`, an `onClick`, or within a form `type: 'submit'`. */
  submit: ButtonProps
  /** Where the way back leads when there is no page to go back to. */
  defaultBackPage?: string
  /** Comes before a tick and may prevent it, as the login gate does. */
  onTick?: MouseEventHandler
}

/** The way on from a page of notes, open once they are agreed to. Every visit asks anew. */
export function ConsentForm({ namespace, submit, defaultBackPage, onTick }: ConsentFormProps) {
  const { t } = useTranslator(namespace)
  const { router } = useRouteNavigation()
  const [agreed, setAgreed] = useState(false)
  return (
    <Stack sx={{ alignItems: 'center', gap: 3 }}>
      <FormControlLabel
        label={t(['checkBoxLabel'])}
        slotProps={{ typography: { variant: 'body2' } }}
        control={
          <Checkbox
            color="secondary"
            checked={agreed}
            onClick={onTick}
            onChange={(event) => event.nativeEvent.defaultPrevented || setAgreed(event.target.checked)}
          />
        }
      />
      <StepButtons
        main={{ children: t(['submit']), ...submit, disabled: !agreed || submit.disabled }}
        second={{ children: t(['back']), onClick: () => router.goBack(defaultBackPage) }}
      />
    </Stack>
  )
}
