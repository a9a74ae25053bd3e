import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { StorageImage } from '#/components/media/StorageImage'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { SignUpArtistForm } from './SignUpArtistForm'
import type { useSignUpArtist } from './useSignUpArtist'

// The height is kept free until the picture tells its own.
const picture = { display: 'block', width: '100%', aspectRatio: 'auto 4 / 3' }

export function SignUpArtistTemplate({
  state: { user, code },
  onSignUp,
  onSignUpSwitch,
}: ViewProps<typeof useSignUpArtist>) {
  const { t } = useTranslator('signUpArtist')
  return (
    <BaseLayout margin header={{ back: true, title: t('title') }}>
      <PageMeta />
      <Box sx={{ mx: -5 }}>
        <StorageImage src="images/login/artist_explanation.png" alt="" style={picture} />
      </Box>
      <Typography variant="h5" component="h2" sx={{ my: 6 }}>
        {t('artistRegisterScreen')}
      </Typography>
      {user ? (
        <>
          <Typography variant="body2" sx={{ mb: 6 }}>
            {t('registerSwitchContent')}
          </Typography>
          <Button size="main" onClick={onSignUpSwitch}>
            {t('toRegister')}
          </Button>
        </>
      ) : (
        <SignUpArtistForm code={code} onSignUp={onSignUp} />
      )}
    </BaseLayout>
  )
}
