import { Suspense } from 'react'
import { onDemand } from '#/components/page'
import { cutAtMarkup } from './cutAtMarkup'
import { LinkifiedText } from './LinkifiedText'

const EmbeddedFormText = onDemand(() => import('./EmbeddedFormText'))

interface PostContentTextProps {
  text?: string | null
  enableEmbedHtml?: boolean
  /** Tag of the markup that the text may hold. */
  tagName: string
}

/** A post's text with its links, and with the forms that an artist put into it. */
export function PostContentText({ text, enableEmbedHtml = false, tagName }: PostContentTextProps) {
  return cutAtMarkup(text ?? '', tagName).map((piece, index) =>
    piece.toLowerCase().startsWith(`<${tagName}`) ? (
      <Suspense key={index}>
        <EmbeddedFormText text={piece} enable={enableEmbedHtml} />
      </Suspense>
    ) : (
      <LinkifiedText key={index}>{piece}</LinkifiedText>
    ),
  )
}
