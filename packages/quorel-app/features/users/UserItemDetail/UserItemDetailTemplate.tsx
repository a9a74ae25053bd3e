import { Fade, IconButton } from 'quorel-ui'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { ItemCardScreenSkeleton } from '#/components/items/ItemCard'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'
import { generatePath, routeNames, routes } from '#/shell/navigation/routes'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { UserItemDetailBody } from './UserItemDetailBody'
import type { useUserItemDetail } from './useUserItemDetail'

export function UserItemDetailTemplate({ state }: ViewProps<typeof useUserItemDetail>) {
  const { t } = useTranslator('frame')
  const { detail, ...facts } = state
  if (detail.status === 'missing') return <NotFoundPage useNextRouter={false} />
  const shown = detail.data?.item
  return (
    <ArtistThemeProvider artistId={shown?.issuedArtist?.id}>
      <PageMeta title={shown?.title || routeNames.UserItemDetail} />
      <BaseLayout
        header={{
          type: 'modal',
          back: true,
          defaultBackPage: generatePath(routes.UserOwnedItems, { userId: state.userId }),
          right: (
            <IconButton.Help
              aria-label={t('help')}
              {...linkTo(helpPageUrl('ownedItemDetail'))}
              sx={{ mr: '-8px' }}
            />
          ),
        }}
      >
        <PageState of={detail} placeholder={<ItemCardScreenSkeleton />}>
          {({ item, user }) => (
            <Fade in>
              <UserItemDetailBody {...facts} item={item} avatarUri={user.avatar?.uri} />
            </Fade>
          )}
        </PageState>
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
