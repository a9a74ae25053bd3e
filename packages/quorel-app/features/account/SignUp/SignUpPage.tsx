import { page, type ViewProps } from '#/components/page'
import { SignUpMailAuthTemplate } from './SignUpMailAuthTemplate'
import { SignUpTemplate } from './SignUpTemplate'
import { useSignUp } from './useSignUp'

const views = { form: SignUpTemplate, code: SignUpMailAuthTemplate }

function SignUpSteps(props: ViewProps<typeof useSignUp>) {
  const View = views[props.state.step]
  return <View {...props} />
}

export default page(useSignUp, SignUpSteps)
