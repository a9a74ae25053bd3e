import type { ErrorLike } from '@apollo/client'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { FailureLine } from '#/components/states/FailureLine'

interface BuyerFormPageProps {
  title: string
  label: string
  /** Why the user could not be loaded, without whom the form can't be sent. */
  error?: ErrorLike
  children: ReactNode
}

/** The frame of the pages that ask a buyer for name, phone or address. */
export const BuyerFormPage = ({ title, label, error, children }: BuyerFormPageProps) => (
  <BaseLayout margin header={{ back: true, title }}>
    <PageMeta />
    <FailureLine error={error} />
    <Typography variant="body2" sx={{ mt: 4, mb: 6 }}>
      {label}
    </Typography>
    {children}
  </BaseLayout>
)
