import type { PostType } from '#/api/enumerations/posts'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import type { ViewProps } from '#/components/page'
import { ConsoleForm } from '#/console/shared/ConsoleForm'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { HeaderTextButton } from '../HeaderTextButton'
import { PostScheduleButton } from '../postForm/PostScheduleButton'
import {
  PostAccessField,
  PostCategoryField,
  PostContentField,
  PostSubmitButton,
} from '../postForm/postFields'
import { postKinds } from '../postForm/postKinds'
import { consolePostSchema, postFormDefaults } from '../postForm/postSchemas'
import { PostTwitterField } from './PostTwitterField'
import type { useConsolePostCreate } from './useConsolePostCreate'

type Props = ViewProps<typeof useConsolePostCreate>

export function ConsolePostCreateTemplate(props: Props) {
  const { t } = useTranslator('consolePostCreate')
  const type = props.state.resourceType
  if (!type) return <NotFoundPage />
  return (
    <ConsolePage
      back={routes.ConsolePost}
      title={t('title')}
      actions={<HeaderTextButton href={routes.ConsoleUnpublishedPosts}>{t('unposted')}</HeaderTextButton>}
      margin
    >
      <ConsolePostCreateForm key={type} {...props} type={type} />
    </ConsolePage>
  )
}

function ConsolePostCreateForm({ type, state, onSubmitPost, onLeave }: Props & { type: PostType }) {
  const { t } = useTranslator('consolePostCreate')
  const { Attachment, hasCategory } = postKinds[type]
  return (
    <ConsoleForm
      namespace="consolePostCreate"
      schema={consolePostSchema(type)}
      defaultValues={postFormDefaults(type)}
      onSave={onSubmitPost}
      question={{
        title: t('confirmCreateTitle'),
        content: t('confirmCreateMessage'),
        okText: t('toPost'),
        cancelText: t('cancel'),
        once: true,
      }}
      leave={onLeave}
      keptAs={`post of ${state.artistId}`}
      submit={null}
    >
      {Attachment && <Attachment />}
      {hasCategory && <PostCategoryField categories={state.categories} />}
      <PostContentField />
      <PostScheduleButton removable />
      {state.twitter.isOffered && <PostTwitterField twitter={state.twitter} />}
      <PostAccessField plans={state.plans} error={state.plansError} />
      <PostSubmitButton now={t('toPost')} later={t('toReserve')} wide />
    </ConsoleForm>
  )
}
