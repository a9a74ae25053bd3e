import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { routeNames } from '#/shell/navigation/routes'
import { ThreadForm } from '../threadForm/ThreadForm'
import type { useThreadEdit } from './useThreadEdit'

export const ThreadEditTemplate = ({ state, onEditThread }: ViewProps<typeof useThreadEdit>) => (
  <PageMeta title={routeNames.ArtistThreadEdit}>
    <ThreadForm {...state} onPublish={onEditThread} />
  </PageMeta>
)
