import { TextLink } from 'quorel-ui'
import { openLink } from '#/shell/navigation/openLink'
import { findLinks } from './findLinks'

/** Text whose web addresses are links. */
export const LinkifiedText = ({ children }: { children?: string | null }) =>
  findLinks(children ?? '').map(({ text, isLink }, index) =>
    isLink ? (
      <TextLink
        key={index}
        href={text}
        target="_blank"
        rel="noopener noreferrer"
        className="linkify"
        color="primary"
        underline="always"
        onClick={(event) => {
          event.preventDefault()
          openLink(text)
        }}
      >
        {text}
      </TextLink>
    ) : (
      text
    ),
  )
