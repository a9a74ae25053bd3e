import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import { MembersOnlyNotice } from '#/components/memberships/MembersOnlyNotice'
import { useTranslator } from '#/i18n/useTranslator'

export interface MembersOnlyPostNoticeProps {
  open: boolean
  onClose: () => void
  post: Pick<PostBoxFragment, 'planId' | 'planTitle'> & {
    artist: Pick<NonNullable<PostBoxFragment['artist']>, 'id' | 'displayName'> | null
  }
}

/** Says what opens a post: the artist's membership, or one of its plans. */
export function MembersOnlyPostNotice({
  post: { planId, planTitle, artist },
  ...props
}: MembersOnlyPostNoticeProps) {
  const { t } = useTranslator('postDetail')
  return (
    <MembersOnlyNotice
      {...props}
      title={t(planId ? 'viewMemberInfoTitleWithDiff' : 'viewMemberInfoTitle')}
      content={
        planId
          ? t('viewMemberInfoDescWithDiff', { planTitle: planTitle ?? '' })
          : t('viewMemberInfoDesc', { displayName: artist?.displayName ?? '' })
      }
      cancelText={t('close')}
      detailText={t('seeDetail')}
      artistId={artist?.id}
    />
  )
}
