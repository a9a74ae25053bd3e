import { OrderBy } from '#/api/enumerations/common'
import { createPageHook } from '#/components/page'
import { useDelete } from '#/console/shared/useDelete'
import { useTranslator } from '#/i18n/useTranslator'
import { usePagedList } from '#/shell/data/usePagedList'
import { useVisitState } from '#/shell/navigation/useVisitState'
import {
  ConsoleMissionExistsDocument,
  ConsoleMissionsDocument,
  DeleteMissionDocument,
} from './ConsoleMissions.generated'

export const useConsoleMissions = createPageHook(() => {
  const { t } = useTranslator('consoleMissions')
  const [orderBy, setOrderBy] = useVisitState<OrderBy>('orderBy', OrderBy.Desc)
  const missions = usePagedList({
    query: ConsoleMissionsDocument,
    variables: { orderBy },
    list: (data) => data.artistMissions,
    nextPage: (cursor) => ({ pageInput: { cursor } }),
    refresh: 'inPlace',
  })
  const onDelete = useDelete(DeleteMissionDocument, {
    question: {
      title: t('deleteTitle'),
      content: t('deleteContent'),
      okText: t('okDelete'),
      cancelText: t('cancelDelete'),
    },
    success: t('deleteMissionComplete'),
    exists: async ({ id }, ask) => (await ask(ConsoleMissionExistsDocument, { id })).mission,
  })
  function onOrder(chosen: OrderBy) {
    // The present order, chosen again, asks for the list anew.
    if (chosen === orderBy) void missions.retry()
    else setOrderBy(chosen)
  }
  return { state: { missions, orderBy }, actions: { onOrder, onDelete } }
})
