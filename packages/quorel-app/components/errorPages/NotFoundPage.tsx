import { ErrorNotice } from './ErrorNotice'

export const NotFoundPage = ({ useNextRouter }: { useNextRouter?: boolean }) => (
  <ErrorNotice namespace="notFound" useNextRouter={useNextRouter} />
)
