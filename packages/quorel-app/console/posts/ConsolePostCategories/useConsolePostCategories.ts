import { useApolloClient, useQuery } from '@apollo/client/react'
import { createPageHook } from '#/components/page'
import { useDelete } from '#/console/shared/useDelete'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { askerOf } from '#/shell/data/sendCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { reportError } from '#/shell/services/crashReporting'
import {
  ArtistCategoryDetailDocument,
  type ArtistCategoryDetailQuery,
  CreatePostCategoryDocument,
  DeletePostCategoryDocument,
  UpdatePostCategoryDocument,
} from './ConsolePostCategories.generated'

export type CategoryValues = { name: string; description: string }

const categoriesOf = ({ artist }: ArtistCategoryDetailQuery) => artist?.postCategory?.categories ?? []

export type Category = ReturnType<typeof categoriesOf>[number]

export const useConsolePostCategories = createPageHook(() => {
  const { t } = useTranslator('consolePostCategories')
  const { showMessage, showError } = useMessage()
  const client = useApolloClient()
  const query = useQuery(ArtistCategoryDetailDocument)

  async function save(sending: Promise<unknown>, success: string) {
    await sending.catch((error) => {
      reportError(error, 'consoleCategoryCreate')
      // Only the answer may have been lost: the list shows what the service holds.
      askerOf(client)(ArtistCategoryDetailDocument).catch(() => {})
      throw error
    })
    // The change is saved, whatever becomes of the list.
    await query.refetch().catch(showError)
    showMessage(success)
  }

  const remove = useDelete(DeletePostCategoryDocument, {
    question: {
      title: t('removeCategory'),
      content: t('removeCategoryDescription'),
      okText: t('deleteCategoryModalTitle'),
      cancelText: t('cancel'),
    },
    success: t('completeRemoveCategory'),
    record: ({ inputs }) => ({ __typename: 'PostCategory', id: inputs.categoryId }),
    exists: async ({ inputs }, ask) =>
      categoriesOf(await ask(ArtistCategoryDetailDocument)).some(({ id }) => id === inputs.categoryId),
  })

  return {
    state: { categories: useLoaded(query, categoriesOf) },
    actions: {
      onCreateCategory: (inputs: CategoryValues) =>
        save(
          client.mutate({ mutation: CreatePostCategoryDocument, variables: { inputs } }),
          t('completePostCreate'),
        ),
      onUpdateCategory: (inputs: CategoryValues & { categoryId: string }) =>
        save(
          client.mutate({ mutation: UpdatePostCategoryDocument, variables: { inputs } }),
          t('completeUpdateCategory'),
        ),
      onDeleteCategory: (categoryId: string) => remove({ inputs: { categoryId } }),
    },
  }
})
