import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { ThreadForm } from '../threadForm/ThreadForm'
import type { useThreadEdit } from './useThreadEdit'

export const ThreadEditTemplate = ({ state, onEditThread }: ViewProps<typeof useThreadEdit>) => (
  <PageMeta>
    <ThreadForm {...state} onPublish={onEditThread} />
  </PageMeta>
)
