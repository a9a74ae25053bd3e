import { styled } from '@mui/material/styles'
import { useLayoutEffect, useMemo, useRef } from 'react'
import { readEmbeddedForms } from './embeddedForm'
import { LinkifiedText } from './LinkifiedText'

interface EmbeddedFormTextProps {
  text: string
  /** A form that may be shown is left out of lists. */
  enable: boolean
}

export default function EmbeddedFormText({ text, enable }: EmbeddedFormTextProps) {
  const forms = useMemo(() => readEmbeddedForms(text), [text])
  if (!forms) return <LinkifiedText>{text}</LinkifiedText>
  return enable && <Forms forms={forms} />
}

const FormsBox = styled('span')(({ theme }) => ({
  '& [type=submit]': {
    ...theme.typography.subtitle1,
    marginBlock: 12,
    padding: '10px 24px',
    border: 0,
    borderRadius: 24,
    color: theme.palette.common.white,
    backgroundColor: theme.palette.primary.main,
    cursor: 'pointer',
  },
}))

// The checked elements themselves: markup written out and read again could mean something else.
function Forms({ forms }: { forms: Element[] }) {
  const box = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    for (const form of forms) {
      form.setAttribute('target', '_blank')
      form.setAttribute('rel', 'noopener noreferrer')
    }
    box.current?.replaceChildren(...forms)
  }, [forms])
  return <FormsBox ref={box} />
}
