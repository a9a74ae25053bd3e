import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { PostScheduleButton } from '../postForm/PostScheduleButton'
import {
  PostAccessField,
  PostCategoryField,
  PostContentField,
  PostSubmitButton,
} from '../postForm/postFields'
import { postKinds } from '../postForm/postKinds'
import { consolePostEditSchema } from '../postForm/postSchemas'
import { isScheduled, toEditValues } from '../postForm/postValues'
import type { useConsolePostEdit } from './useConsolePostEdit'

type Props = ViewProps<typeof useConsolePostEdit>

export function ConsolePostEditTemplate(props: Props) {
  const { t } = useTranslator('consolePostEdit')
  return (
    <ConsolePage back={props.state.detailPath} title={t('title')} margin>
      <PageState of={props.state.post} keeps>
        {(post) => <ConsolePostEditForm {...props} post={post} />}
      </PageState>
    </ConsolePage>
  )
}

function ConsolePostEditForm({ post, state, onPostEdit, onLeave }: Props & { post: PostBoxFragment }) {
  const { t } = useTranslator('consolePostEdit')
  const hasCategory = post.resourceType && postKinds[post.resourceType]?.hasCategory
  return (
    <ConsoleForm
      namespace="consolePostEdit"
      schema={consolePostEditSchema}
      edit={{ of: state.post, toValues: toEditValues }}
      onSave={(values) => onPostEdit(values, post)}
      question={{ title: t('confirmEditTitle'), okText: t('toUpdate'), cancelText: t('cancel'), once: true }}
      success={t('completeEdit')}
      leave={onLeave}
      keptAs={`post of ${state.artistId}`}
      submit={null}
    >
      {hasCategory && <PostCategoryField categories={state.categories} />}
      <PostContentField />
      {isScheduled(post) && <PostScheduleButton />}
      <PostAccessField plans={state.plans} />
      <PostSubmitButton now={t(isScheduled(post) ? 'submit' : 'reserve')} later={t('reserve')} />
    </ConsoleForm>
  )
}
