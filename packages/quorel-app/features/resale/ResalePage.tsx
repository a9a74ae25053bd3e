import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { Button, type ButtonProps, IconButton, SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { ButtonSkeleton } from '#/components/layout/StepButtons'
import { Repeated } from '#/components/lists/Repeated'
import { PageState, type PageStateProps } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'

interface ResalePageProps<Data> extends Pick<PageStateProps<Data>, 'of' | 'children'> {
  title: string
  defaultBackPage?: string
  help?: 'resaleExhibit' | 'resaleApply' | 'resalePayment'
  /** The button at the foot of the screen, or its placeholder. */
  bar?: ButtonProps | 'loading' | false
}

/** The frame of every step and detail of the resale. */
export function ResalePage<Data>({ title, defaultBackPage, help, bar, ...state }: ResalePageProps<Data>) {
  const { t } = useTranslator('frame')
  const right = help && (
    <IconButton.Help color="primary.main" aria-label={t('help')} {...linkTo(helpPageUrl(help))} />
  )
  return (
    <BaseLayout
      margin
      header={{ back: true, defaultBackPage, title, right }}
      customNavigation={
        bar && (
          <Box sx={{ display: 'flex', justifyContent: 'center', px: 5, py: 3 }}>
            {bar === 'loading' ? <ButtonSkeleton /> : <Button size="main" {...bar} />}
          </Box>
        )
      }
    >
      <PageMeta />
      <Box sx={{ pt: 4, pb: 8 }}>
        <PageState {...state} placeholder={<ResaleSkeleton />} />
      </Box>
    </BaseLayout>
  )
}

export const Heading = ({ children }: { children: ReactNode }) => (
  <Typography variant="h3" component="h2" sx={{ mb: 5 }}>
    {children}
  </Typography>
)

const ResaleSkeleton = () => (
  <>
    <Typography variant="h3" component="div" sx={{ mb: 5 }}>
      <SkeletonText width="50%" />
    </Typography>
    <Repeated times={3} spacing={8}>
      <div>
        <Skeleton variant="rectangular" height={36} sx={{ mb: 3, bgcolor: 'grey.100' }} />
        <SkeletonText numberOfLine={4} lastWidth="40%" />
      </div>
    </Repeated>
  </>
)
