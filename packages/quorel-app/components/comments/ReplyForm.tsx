import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { type MouseEvent, type Ref, useImperativeHandle, useRef } from 'react'
import { useFormContext, useFormState, useWatch } from 'react-hook-form'
import { useCodeAhead } from '#/components/codeAhead'
import { BoundForm, useFormFrame } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import { lettersFirst } from '#/components/forms/lettersFirst'
import { SectionBox } from '#/components/layout/boxes'
import { useLoginGate } from '#/components/login/loginGate'
import { useImageEdit } from '#/components/uploads/useImageEdit'
import { useTranslator } from '#/i18n/useTranslator'
import { useValidatedForm } from '#/i18n/validation/useValidatedForm'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { useVisitState } from '#/shell/navigation/useVisitState'

export type ReplyValues = { content: string; resources: { tmpPath: string }[] | null }
export type ReplyFormHandle = { focus: () => void }

interface ReplyFormProps {
  /** The form empties itself when this resolves; a rejection is shown and the text stays. */
  onReply: (values: ReplyValues) => Promise<unknown>
  visibleImage?: boolean
  autoFocus?: boolean
  replyToDisplayName?: string | null
  onRemoveReplyToReply?: () => void
  ref?: Ref<ReplyFormHandle>
}

const maxLength = 200
const defaultValues: ReplyValues = { content: '', resources: null }
const replySchema: SchemaBuilder = (joi) => ({
  content: joi.paragraphs().max(maxLength),
  resources: joi
    .array()
    .items(joi.object({ tmpPath: joi.string().allow('').optional() }))
    .allow(null)
    .optional(),
})

// A press that took the field's focus would change the bar and move the button away. A phone's keyboard stays too.
const keepsFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() }

/** The one input for comments and replies; a page gives it to `BaseLayout` as `customNavigation`. */
export function ReplyForm({ onReply, visibleImage, autoFocus, ref, ...replyTo }: ReplyFormProps) {
  const { t } = useTranslator('frame')
  const { isLoggedIn, handleLoginModal } = useLoginGate()
  useCodeAhead(() => isLoggedIn || import('#/components/login/LoginModal'))
  const form = useValidatedForm<ReplyValues>({
    schema: replySchema,
    defaultValues,
    checksLater: true,
    keptAs: 'comment',
  })
  const [picture, setPicture] = useVisitState('picture of the comment', '')
  const setResources = (resources: ReplyValues['resources']) =>
    form.setValue('resources', resources, { shouldDirty: true })
  const { ImageEditModal, ModalProps, handleChoseFile, filePathAfterCrop } = useImageEdit({
    initialPath: picture,
    callback({ tmpPath, fileUrl }) {
      setResources([{ tmpPath }])
      setPicture(fileUrl)
    },
  })
  const section = useRef<HTMLElement>(null)
  useImperativeHandle(ref, () => ({ focus: () => section.current?.querySelector('textarea')?.focus() }))

  // What is shown is what would be sent, also once the text has been sent or has come back.
  const shownPicture = form.watch('resources') && filePathAfterCrop

  async function send(values: ReplyValues) {
    await onReply(values)
    form.reset()
  }

  return (
    <SectionBox ref={section} sx={{ maxWidth: 600, mx: 'auto', bgcolor: 'grey.50' }}>
      {replyTo.replyToDisplayName && <ReplyToBar {...replyTo} />}
      <BoundForm form={form} namespace="postDetail" open onSubmit={send} sx={{ px: 3, py: 2 }}>
        {shownPicture && <ImagePreview src={shownPicture} onRemove={() => setResources(null)} />}
        <Counter />
        <Stack direction="row" sx={{ alignItems: 'flex-end', gap: 2, '& > button': { mb: 1 } }}>
          {visibleImage && (
            <IconButton.Image
              color="primary.main"
              aria-label={t('attachImage')}
              disabled={!!shownPicture}
              onClick={handleLoginModal(handleChoseFile)}
            />
          )}
          <ReplyFormInput autoFocus={autoFocus} />
          <SendButton />
        </Stack>
      </BoundForm>
      <ImageEditModal {...ModalProps} />
    </SectionBox>
  )
}

function ReplyToBar({
  replyToDisplayName,
  onRemoveReplyToReply,
}: Pick<ReplyFormProps, 'replyToDisplayName' | 'onRemoveReplyToReply'>) {
  const { t } = useTranslator('postDetail')
  return (
    <Stack direction="row" sx={{ alignItems: 'center', minHeight: 28, px: 4, bgcolor: 'grey.100' }}>
      <Typography variant="caption" color="textSecondary" noWrap sx={{ flex: 1 }}>
        {t('reply')}
        <b>{replyToDisplayName}</b>
      </Typography>
      {onRemoveReplyToReply && (
        <IconButton.Close
          size="xSmall"
          aria-label={t('frame:cancelReply')}
          onClick={onRemoveReplyToReply}
          {...keepsFocus}
        />
      )}
    </Stack>
  )
}

function ImagePreview({ src, onRemove }: { src: string; onRemove: () => void }) {
  const { t } = useTranslator('frame')
  return (
    <Box sx={{ position: 'relative', width: 56, height: 56, m: 2 }}>
      <Box
        component="img"
        src={src}
        alt=""
        sx={{ width: 1, height: 1, objectFit: 'contain', borderRadius: 1, bgcolor: 'grey.100' }}
      />
      <IconButton.Close
        size="xSmall"
        aria-label={t('removeImage')}
        color="white"
        bgcolor="rgba(0, 0, 0, 0.6)"
        onClick={onRemove}
        {...keepsFocus}
        sx={{ position: 'absolute', top: -8, right: -8 }}
      />
    </Box>
  )
}

function Counter() {
  const { control } = useFormContext<ReplyValues>()
  const content = useWatch({ control, name: 'content' })
  const { errors, touchedFields } = useFormState({ control, name: 'content' })
  // The line is there, empty, from the start: its style would hold up the first letter.
  const isShown = content || touchedFields.content || errors.content
  return (
    <Typography
      variant="caption"
      component="p"
      align="right"
      color={errors.content ? 'error' : 'textSecondary'}
    >
      {isShown && `${content.length}/${maxLength}`}
    </Typography>
  )
}

const maxRows = 5
// Elsewhere the kit measures the text, which lays the page out twice more for each letter.
const growsByItself = !!globalThis.CSS?.supports?.('field-sizing', 'content')
const Textarea = lettersFirst('textarea')

function ReplyFormInput({ autoFocus }: Pick<ReplyFormProps, 'autoFocus'>) {
  const { t } = useTranslator('postDetail')
  return (
    <Box sx={{ flex: 1, minWidth: 0 }}>
      <TextInputField
        name="content"
        variant="standard"
        multiline
        {...(!growsByItself && { minRows: 1, maxRows })}
        autoFocus={autoFocus}
        helperText={null}
        slotProps={{
          input: { disableUnderline: true, inputComponent: growsByItself ? Textarea : undefined },
          htmlInput: { 'aria-label': t('comment'), type: undefined },
        }}
        sx={{
          m: 0,
          '& .MuiInputBase-root': { bgcolor: 'background.default', borderRadius: '18px' },
          '& .MuiInputBase-input': {
            px: 4,
            py: 2,
            ...(growsByItself && { fieldSizing: 'content', maxHeight: `${maxRows}lh` }),
          },
        }}
      />
    </Box>
  )
}

function SendButton() {
  const { t } = useTranslator('postDetail')
  const { isLoggedIn, handleLoginModal } = useLoginGate()
  const { sending } = useFormFrame()
  const { isValid } = useFormState()
  return (
    <IconButton.Send
      type="submit"
      aria-label={t('send')}
      color="primary.main"
      disabled={isLoggedIn && (!isValid || sending)}
      onClick={handleLoginModal()}
      {...keepsFocus}
    />
  )
}
