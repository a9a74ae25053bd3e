import Stack from '@mui/material/Stack'
import { Button, Select } from 'quorel-ui'
import { FieldTitle } from 'quorel-ui/fields/FieldTitle.tsx'
import { useEffect, useId } from 'react'
import { useFormContext, useWatch } from 'react-hook-form'
import { useFormFrame } from '#/components/forms/Form'
import { SelectField, TextInputField } from '#/components/forms/fields'
import { useFieldTexts, useValueField } from '#/components/forms/useFormField'
import { FailureLine } from '#/components/states/FailureLine'
import { SaveButton } from '#/console/shared/ConsoleForm'
import { useIsToCome } from '#/console/shared/useIsToCome'
import { routes } from '#/shell/navigation/routes'
import { MembershipAccessPermission, type PlanChoice } from './postAccess'
import { CategoryChoice } from './postValues'
import type { PostCategories } from './usePostCategories'

export function PostCategoryField({
  categories: { list, isFresh, error: failure },
}: {
  categories: PostCategories
}) {
  const { field, t, error } = useValueField('categoryId')
  const { setValue } = useFormContext()
  const { uploads } = useFormFrame()
  const id = useId()
  const listItems = [
    { value: CategoryChoice.none, label: t('noneCategory') },
    ...list.map((category) => ({ value: category.id, label: category.name })),
  ]
  const isDeleted = isFresh && !listItems.some(({ value }) => value === field.value)
  useEffect(() => {
    // Unlike a choice of the user's, this leaves the refusal that tells of it at the field.
    if (isDeleted) setValue('categoryId', CategoryChoice.none, { shouldDirty: true })
  }, [isDeleted, setValue])

  return (
    <div>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
        <FieldTitle id={id}>{t('postCategory')}</FieldTitle>
        {/* A running upload would not find the form again. */}
        <Button
          variant="text"
          size="small"
          href={routes.ConsolePostCategories}
          disabled={uploads > 0}
          sx={inline}
        >
          {t('editCategory')}
        </Button>
      </Stack>
      <Select
        {...field}
        listItems={listItems}
        aria-labelledby={id}
        error={!!error}
        helperText={error?.message || '\u200b'}
        formControlProps={{ fullWidth: true, sx: { mt: 1, mb: 2 } }}
      />
      <FailureLine error={failure} sx={{ pt: 0 }} />
    </div>
  )
}

const inline = { width: 'auto', minWidth: 0, px: 0 }

export const PostContentField = () => <TextInputField name="content" multiline minRows={5} maxRows={12} />

export function PostAccessField({ plans, error }: { plans: readonly PlanChoice[]; error?: unknown }) {
  const t = useFieldTexts()
  const listItems = [
    ...Object.values(MembershipAccessPermission).map((value) => ({ value, label: t(value) })),
    ...plans.map(({ planId, title }) => ({ value: planId, label: title })),
  ]
  return (
    <div>
      <SelectField<string> name="membershipAccessPermission" listItems={listItems} />
      <FailureLine error={error} sx={{ pt: 0 }} />
    </div>
  )
}

/** Reads `later` while the form holds a date that is still to come. */
export function PostSubmitButton({ now, later, wide }: { now: string; later: string; wide?: boolean }) {
  const isLater = useIsToCome(useWatch({ name: 'publishedAt' }))
  return <SaveButton sx={{ mt: 0, ...(wide && { width: 1 }) }}>{isLater ? later : now}</SaveButton>
}
