import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { ForbiddenView } from '#/components/errorPages/ForbiddenView'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { PageState, type PageStateProps } from '#/components/states/PageState'

interface PreSalePageProps<Data> extends PageStateProps<Data> {
  title: string
  defaultBackPage?: string
  isForbidden: boolean
}

/** The frame of a sale's detail and of its confirmation. */
export function PreSalePage<Data>({ title, defaultBackPage, isForbidden, ...state }: PreSalePageProps<Data>) {
  if (isForbidden) return <ForbiddenView useNextRouter={false} />
  return (
    <BaseLayout margin header={{ back: true, defaultBackPage, title }}>
      <PageMeta />
      <PageState {...state} />
    </BaseLayout>
  )
}

export const PreSaleHeading = ({ children }: { children: ReactNode }) => (
  <Typography variant="h3" component="h2" sx={{ overflowWrap: 'anywhere' }}>
    {children}
  </Typography>
)
