import type Joi from 'joi'
import type { ComponentType } from 'react'
import type { PostType } from '#/api/enumerations/posts'
import { translateMessage } from '#/i18n/validation/fieldTexts'
import { PostAudioAttachment } from '../attachments/PostAudioAttachment'
import { maxImages, PostImageAttachments } from '../attachments/PostImageAttachments'
import { PostVideoAttachment } from '../attachments/PostVideoAttachment'
import type { PostResource } from './postValues'

interface PostKind {
  Attachment?: ComponentType
  /** What the attachment must meet. */
  rules?: (joi: Joi.Root) => { resource?: Joi.Schema; resources?: Joi.Schema }
  /** How `resource` starts. */
  start?: PostResource
  hasCategory?: boolean
}

const lacking = (type: PostType) => translateMessage(`consolePostCreate.resource.${type}.string.empty`)
const filled = (joi: Joi.Root, type: PostType) => joi.string().messages({ 'string.empty': lacking(type) })

export const postKinds: Record<PostType, PostKind> = {
  text: { start: {} },
  image: {
    Attachment: PostImageAttachments,
    rules: (joi) => ({
      resources: joi
        .array()
        .min(1)
        .max(maxImages)
        .messages({ 'array.min': lacking('image') }),
    }),
    hasCategory: true,
  },
  video: {
    Attachment: PostVideoAttachment,
    rules(joi) {
      const source = filled(joi, 'video').optional()
      return {
        resource: joi.object({ videoId: source, tmpPath: source }).xor('videoId', 'tmpPath').unknown(),
      }
    },
    start: { videoId: '' },
    hasCategory: true,
  },
  sound: {
    Attachment: PostAudioAttachment,
    rules: (joi) => ({ resource: joi.object({ uri: filled(joi, 'sound') }).unknown() }),
    start: { uri: '' },
  },
}

export const isPostType = (type?: string): type is PostType => !!type && Object.hasOwn(postKinds, type)
