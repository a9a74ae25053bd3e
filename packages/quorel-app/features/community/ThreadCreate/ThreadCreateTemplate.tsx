import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { ThreadForm } from '../threadForm/ThreadForm'
import { CommunityNoteDialog } from './CommunityNoteDialog'
import type { useThreadCreate } from './useThreadCreate'

export const ThreadCreateTemplate = ({
  state: { openCommunityNote, ...state },
  onCreateThread,
  onAcceptCommunityNote,
}: ViewProps<typeof useThreadCreate>) => (
  <PageMeta>
    <ThreadForm {...state} onPublish={onCreateThread} />
    <CommunityNoteDialog open={openCommunityNote} onAccept={onAcceptCommunityNote} />
  </PageMeta>
)
