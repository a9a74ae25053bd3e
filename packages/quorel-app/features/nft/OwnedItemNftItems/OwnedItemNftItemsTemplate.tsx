import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { ownedItemPath } from '#/components/items/itemPaths'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { HelpLink } from '#/components/links/HelpLink'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { NftSerialRow } from './NftSerialRow'
import type { useOwnedItemNftItems } from './useOwnedItemNftItems'

export function OwnedItemNftItemsTemplate({ state }: ViewProps<typeof useOwnedItemNftItems>) {
  const { t } = useTranslator('nftItems')
  const { itemId } = state
  return (
    <BaseLayout header={{ back: true, defaultBackPage: ownedItemPath({ id: itemId }), title: 'NFT' }}>
      <PageMeta />
      <PageState of={state.serials}>
        {(serials) => (
          <>
            <Stack spacing={3} sx={{ p: 5, pb: 3, alignItems: 'flex-start' }}>
              <Typography variant="h3" component="h2" sx={{ whiteSpace: 'pre-line' }}>
                {t('issuableNft')}
                <Typography variant="subtitle1" component="span" sx={{ whiteSpace: 'nowrap' }}>
                  {t('free')}
                </Typography>
              </Typography>
              <HelpLink
                href={helpPageUrl('howToIssueNft')}
                sx={{ display: 'flex', alignItems: 'center', gap: 1 }}
              >
                {t('usageLink')}
                <Icons.Help sx={{ fontSize: 16 }} />
              </HelpLink>
              <Typography variant="body2" sx={{ pt: 4 }}>
                {t('selectSerialNumber')}
              </Typography>
            </Stack>
            {serials.length ? (
              <Box component="ul" sx={{ m: 0, p: 0, pb: 8 }}>
                {serials.map((serial) => (
                  <NftSerialRow key={serial.id} itemId={itemId} serial={serial} />
                ))}
              </Box>
            ) : (
              <EmptyMessage>{t('serialNotFound')}</EmptyMessage>
            )}
          </>
        )}
      </PageState>
    </BaseLayout>
  )
}
