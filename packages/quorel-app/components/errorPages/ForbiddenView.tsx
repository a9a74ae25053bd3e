import { ErrorNotice, type ErrorNoticeProps } from './ErrorNotice'

/** Stands in place of a page to which the service refuses access. */
export const ForbiddenView = (props: Pick<ErrorNoticeProps, 'useNextRouter'>) => (
  <ErrorNotice namespace="forbidden" {...props} />
)
