import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, type ButtonProps, CautionText, IconButton, SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import type { Loaded } from '#/shell/data/useLoaded'
import { useRouteNavigation, useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'

interface Props<Data> {
  title: string
  artistId?: string
  /** Takes the place of the step back. */
  onClose?: () => void
  of: Loaded<Data>
  children: (data: Data) => ReactNode
}

/** The page of all three steps by which a ticket is handed on. */
export function TicketShareFrame<Data>({ title, artistId, onClose, of, children }: Props<Data>) {
  const { t } = useTranslator('frame')
  const { router } = useRouteNavigation()
  const pageTitle = useRouteTitle()
  if (of.status === 'missing') return <NotFoundPage useNextRouter={false} />
  const close = (
    <IconButton.Close
      aria-label={t('close')}
      onClick={onClose ?? (() => router.goBack())}
      sx={{ mr: '-8px' }}
    />
  )
  return (
    <ArtistThemeProvider artistId={artistId}>
      <PageMeta title={pageTitle} />
      <BaseLayout header={{ title, right: close }} margin>
        <Stack sx={{ gap: 5, pt: 4, pb: 8 }}>
          <PageState of={of} placeholder={<TicketShareSkeleton />}>
            {children}
          </PageState>
        </Stack>
      </BaseLayout>
    </ArtistThemeProvider>
  )
}

const TicketShareSkeleton = () => (
  <>
    <div>
      <SkeletonText variant="medium" numberOfLine={2} lastWidth="60%" />
    </div>
    <Skeleton variant="rounded" height={88} />
    <div>
      <SkeletonText variant="small" numberOfLine={5} lastWidth="40%" />
    </div>
  </>
)

/** A ticket's number under what is said of it. */
export const TicketNumberCard = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <Stack spacing={2}>
    {label}
    <Typography variant="h2" component="p" align="center" sx={{ p: 4, borderRadius: 3, bgcolor: 'grey.50' }}>
      {children}
    </Typography>
  </Stack>
)

export const labelStyle = { variant: 'subtitle2', color: 'textSecondary' } as const

export const Label = ({ children }: { children: ReactNode }) => (
  <Typography {...labelStyle} component="p">
    {children}
  </Typography>
)

export const Cautions = ({ children }: { children: string }) => (
  <CautionText type="normal" typographyProps={{ variant: 'caption', color: 'textSecondary' }}>
    {children}
  </CautionText>
)

export const ErrorNoticeBox = ({ title, children }: { title: string; children: ReactNode }) => (
  <CautionText type="error" sx={{ p: 3, borderRadius: 2 }}>
    <Box sx={{ color: 'error.text', mb: 1 }}>{title}</Box>
    <Typography variant="body2" component="div">
      {children}
    </Typography>
  </CautionText>
)

export const WideButton = (props: ButtonProps) => (
  <Button size="large" {...props} sx={{ width: 1, maxWidth: 320, alignSelf: 'center' }} />
)
