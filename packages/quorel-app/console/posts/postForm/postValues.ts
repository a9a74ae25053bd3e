import { PostStatus, type PostType } from '#/api/enumerations/posts'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import type { Upload } from '#/components/uploads/useStorageUpload'
import type { CreatePostInput, UpdatePostInput } from '#/schema/types.generated'
import { fromAccess, toAccess } from './postAccess'

export const CategoryChoice = { none: 'noneCategory' } as const

/** `fileUrl` and `name` serve the previews, and are not sent. */
export type Attachment = Upload & { name: string }
export type PostResource = Partial<Attachment> & { videoId?: string; uri?: string }

export interface PostEditValues {
  content: string
  categoryId: string
  membershipAccessPermission: string
  publishedAt: Date | null
}

export interface PostFormValues extends PostEditValues {
  resourceType: PostType
  resource?: PostResource
  resources: Attachment[]
  /** Not set until the artist touches the toggle. */
  withTwitter?: boolean
}

const toInput = (values: PostEditValues) => ({
  content: values.content,
  categoryId: values.categoryId === CategoryChoice.none ? null : values.categoryId,
  publishedAt: values.publishedAt?.toISOString() ?? null,
  ...fromAccess(values.membershipAccessPermission),
})

export function toCreatePostInput(values: PostFormValues): CreatePostInput {
  const { planId, ...input } = toInput(values)
  const { fileUrl, name, ...resource } = values.resource ?? {}
  return {
    ...input,
    ...(planId && { planId }),
    ...(values.resource && { resource }),
    resources: values.resources.map(({ tmpPath }) => ({ tmpPath })),
    resourceType: values.resourceType,
    withTwitter: !!values.withTwitter,
    status: values.publishedAt ? PostStatus.Scheduled : PostStatus.Published,
  }
}

type Post = Pick<PostBoxFragment, 'content' | 'category' | 'isPremium' | 'planId' | 'status' | 'publishedAt'>

export const isScheduled = (post?: Pick<Post, 'status'> | null) => post?.status === PostStatus.Scheduled

const dateOf = ({ publishedAt }: Post) => (publishedAt ? new Date(publishedAt) : null)

export const toEditValues = (post: Post): PostEditValues => ({
  content: post.content ?? '',
  categoryId: post.category?.id ?? CategoryChoice.none,
  membershipAccessPermission: toAccess(post),
  publishedAt: dateOf(post),
})

/** A published post keeps its date. */
export const toUpdatePostInput = (values: PostEditValues, post: Post): UpdatePostInput =>
  toInput(isScheduled(post) ? values : { ...values, publishedAt: dateOf(post) })
