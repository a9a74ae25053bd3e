import type { PostType } from '#/api/enumerations/posts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { MembershipAccessPermission } from './postAccess'
import { postKinds } from './postKinds'
import { CategoryChoice, type PostFormValues } from './postValues'

export const consolePostEditSchema: SchemaBuilder = (joi) => ({
  content: joi.paragraphs().max(10_000),
  categoryId: joi.string(),
  membershipAccessPermission: joi.string(),
  publishedAt: joi.date().allow(null),
})

export const consolePostSchema =
  (type: PostType): SchemaBuilder =>
  (joi) => ({
    ...consolePostEditSchema(joi),
    resourceType: joi.string(),
    withTwitter: joi.boolean().optional(),
    resource: joi.object().optional(),
    resources: joi.array(),
    ...postKinds[type].rules?.(joi),
  })

export const postFormDefaults = (resourceType: PostType): PostFormValues => ({
  resourceType,
  content: '',
  resource: postKinds[resourceType].start,
  resources: [],
  categoryId: CategoryChoice.none,
  membershipAccessPermission: MembershipAccessPermission.allUser,
  publishedAt: null,
})
