import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, IconButton, TextLink } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { walletLayers } from '#/components/wallet/walletLayers'
import { useTranslator } from '#/i18n/useTranslator'
import { openStorePageFor } from '#/shell/device/appStore'
import { openInMetamask } from '#/shell/wallet/metamask'
import { StepCard } from './StepCard'

const openMetamaskStorePage = () => openStorePageFor({ iosAppId: '1438144202', androidAppId: 'io.metamask' })

/** The phone application has no MetaMask inside: the wallet is bound in MetaMask's own browser. */
export default function MetamaskWalletConnectInfoModal({ onClose }: { onClose: () => void }) {
  const { t } = useTranslator('metamaskWalletConnectInfoModal')
  const left = <IconButton.Close aria-label={t('frame:close')} sx={{ ml: -2 }} onClick={onClose} />
  return (
    <FullScreenPageModal open onClose={onClose} sx={walletLayers.page}>
      <BaseLayout margin header={{ title: t('title'), left }}>
        <Stack sx={{ gap: 4, py: 4 }}>
          <Typography variant="body2">{t('howTo')}</Typography>
          <StepCard
            stepNumber={1}
            title={t('step1.title')}
            content={
              <>
                <Typography variant="body2">{t('step1.content1')}</Typography>
                <TextLink component="button" variant="body2" align="left" onClick={openMetamaskStorePage}>
                  {t('step1.content2')}
                </TextLink>
              </>
            }
          />
          <StepCard
            stepNumber={2}
            title={t('step2.title')}
            content={
              <>
                <Typography variant="body2">{t('step2.content1')}</Typography>
                <Typography variant="body2" color="error">
                  {t('step2.content2')}
                </Typography>
                <Button onClick={openInMetamask} sx={{ alignSelf: 'center', mt: 2 }}>
                  {t('step2.content3')}
                </Button>
              </>
            }
          />
        </Stack>
      </BaseLayout>
    </FullScreenPageModal>
  )
}
