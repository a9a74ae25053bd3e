import Link, { type LinkProps } from '@mui/material/Link'
import { linkTo } from '#/shell/navigation/openLink'

/** A link to a help page, which opens beside the application: `<HelpLink href={helpPageUrl('terms')}>`. */
export const HelpLink = ({ href, variant = 'caption', ...props }: LinkProps) => (
  <Link {...linkTo(href)} variant={variant} color="textSecondary" underline="always" {...props} />
)
