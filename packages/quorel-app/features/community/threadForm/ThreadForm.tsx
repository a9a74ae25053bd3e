import Box from '@mui/material/Box'
import { Button } from 'quorel-ui'
import { useState } from 'react'
import { useFormContext, useFormState } from 'react-hook-form'
import type { ThreadBoxFragment } from '#/api/fragments/community.generated'
import { CommunityNotice } from '#/components/comments/CommunityNotice'
import { Form, HeldFields, useFormFrame } from '#/components/forms/Form'
import { offWithReason } from '#/components/forms/SubmitButton'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { CenteredLoading } from '#/components/states/CenteredLoading'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import type { Loaded } from '#/shell/data/useLoaded'
import { ThreadPreview, type ThreadPreviewProps } from './ThreadPreview'
import { CategoryField, MembersOnlyField, ThreadTextField, ThumbnailField } from './threadFields'
import { type ThreadValues, threadSchema, toThreadValues } from './threadValues'

interface ThreadFormProps extends ThreadPreviewProps {
  /** The thread that is edited. */
  record?: Loaded<ThreadBoxFragment>
  /** Nothing while it isn't known. */
  isMember?: boolean
  /** Why the thread or the membership isn't known. */
  error?: unknown
  backPage: string
  onPublish: (values: ThreadValues) => Promise<unknown>
}

/** The page on which a thread is written or edited. */
export function ThreadForm({
  record,
  isMember,
  error,
  backPage,
  onPublish,
  user,
  artistId,
}: ThreadFormProps) {
  const { t } = useTranslator('threadCreate')
  const [isPreviewOpen, setPreviewOpen] = useState(false)
  const closePreview = () => setPreviewOpen(false)
  const stored = toThreadValues(record?.data)
  return (
    <Form
      namespace="threadCreate"
      open
      schema={threadSchema}
      defaultValues={stored}
      values={stored}
      record={record}
      whole={[['thumbnail']]}
      onSubmit={onPublish}
    >
      <BaseLayout
        header={{
          back: true,
          type: 'modal',
          defaultBackPage: backPage,
          title: t('title'),
          right: <PublishButton />,
        }}
        customNavigation={<ThreadFormActionBar onShowPreview={() => setPreviewOpen(true)} />}
        customNavigationSx={{ bgcolor: 'background.default', borderTop: 1, borderColor: 'divider' }}
      >
        <FailureLine error={error} />
        {record?.status === 'loading' ? (
          <CenteredLoading />
        ) : (
          <HeldFields>
            <ThumbnailField stored={stored.thumbnail} />
            <Box sx={{ px: 5 }}>
              <ThreadTextField name="name" minRows={1} maxRows={5} typography="h3" />
              <ThreadTextField name="description" minRows={3} maxRows={10} typography="body1" />
              <CategoryField />
              {isMember && <MembersOnlyField disabled={!!record} />}
            </Box>
            {(isMember !== undefined || !!error) && <CommunityNotice />}
          </HeldFields>
        )}
      </BaseLayout>
      <FullScreenPageModal open={isPreviewOpen} onClose={closePreview}>
        <ThreadPreview user={user} artistId={artistId} onClose={closePreview} />
      </FullScreenPageModal>
    </Form>
  )
}

function PublishButton() {
  const { t } = useTranslator('threadCreate')
  const { sending } = useFormFrame()
  // It stays busy until the page has gone.
  const { isValid, isSubmitSuccessful } = useFormState()
  return (
    <Button
      type="submit"
      size="small"
      loading={sending || isSubmitSuccessful}
      {...offWithReason(!isValid)}
      sx={{ flexShrink: 0, whiteSpace: 'nowrap' }}
    >
      {t('public')}
    </Button>
  )
}

function ThreadFormActionBar({ onShowPreview }: { onShowPreview: () => void }) {
  const { t } = useTranslator('threadCreate')
  const { isValid } = useFormState()
  const { handleSubmit } = useFormContext()
  // Not sent, as it isn't valid: it says why.
  const explain = () => void handleSubmit(() => {})()
  return (
    <Box sx={{ display: 'flex', justifyContent: 'flex-end', px: 3, py: 2 }}>
      <Button
        variant="text"
        onClick={isValid ? onShowPreview : explain}
        {...offWithReason(!isValid)}
        sx={{ color: 'text.primary' }}
      >
        {t('preview')}
      </Button>
    </Box>
  )
}
