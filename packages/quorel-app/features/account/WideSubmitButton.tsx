import type { ButtonProps } from 'quorel-ui'
import { SubmitButton } from '#/components/forms/SubmitButton'

export const WideSubmitButton = (props: ButtonProps) => (
  <SubmitButton {...props} sx={{ display: 'flex', width: 244, mx: 'auto' }} />
)
