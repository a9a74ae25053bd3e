import { ErrorNotice } from './ErrorNotice'

export const ServerErrorPage = ({ useNextRouter }: { useNextRouter?: boolean }) => (
  <ErrorNotice namespace="serverError" useNextRouter={useNextRouter} />
)
