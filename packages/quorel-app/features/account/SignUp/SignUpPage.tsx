import { page, type ViewProps } from '#/components/page'
import { SignUpMailAuthTemplate } from './SignUpMailAuthTemplate'
import { SignUpTemplate } from './SignUpTemplate'
import { useSignUp } from './useSignUp'

function SignUpSteps(props: ViewProps<typeof useSignUp>) {
  const View = props.state.isCodeSent ? SignUpMailAuthTemplate : SignUpTemplate
  return <View {...props} />
}

export default page(useSignUp, SignUpSteps)
