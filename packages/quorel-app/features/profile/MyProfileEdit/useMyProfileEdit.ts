import { useMutation, useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useUpload } from '#/components/uploads/useUpload'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { useLoaded } from '#/shell/data/useLoaded'
import { reportError } from '#/shell/services/crashReporting'
import { useAuth } from '#/shell/session/useAuth'
import { useSaveAndReturn } from '../editing'
import { MyProfileEditDocument, UpdateMyProfileEditDocument } from './MyProfileEdit.generated'
import type { ProfileValues } from './myProfileEditSchema'

export const useMyProfileEdit = createPageHook(() => {
  const { t } = useTranslator('myProfileEdit')
  const { showMessage } = useMessage()
  const { reloadUser } = useAuth()
  const saveAndReturn = useSaveAndReturn()
  const avatarUpload = useUpload('image')
  const record = useLoaded(useQuery(MyProfileEditDocument), (data) => data.user)
  const [update] = useMutation(UpdateMyProfileEditDocument)

  return {
    state: { record, avatarUpload },
    actions: {
      onSubmitMyProfile: (values: ProfileValues) =>
        saveAndReturn(async () => {
          await update({ variables: { updateUserProfileInputs: values } })
          // The profile shows the account's name and picture. It is saved whether they arrive now or later.
          await reloadUser().catch((error) => reportError(error, 'useMyProfileEdit'))
          showMessage(t('submitSuccess'))
        }),
    },
  }
})
