import { useFormContext, useFormState } from 'react-hook-form'
import { SaveButton } from '#/console/shared/ConsoleForm'

/** Off until all rules hold. A press on it meanwhile shows at the fields what is still wrong. */
export function RegisterButton({ children }: { children?: string }) {
  const { trigger } = useFormContext()
  const { isValid } = useFormState()
  const explain = () => isValid || trigger(undefined, { shouldFocus: true })
  return (
    <div onPointerUp={explain}>
      <SaveButton validOnly>{children}</SaveButton>
    </div>
  )
}
