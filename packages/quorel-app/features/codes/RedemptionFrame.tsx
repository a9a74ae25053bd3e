import Box from '@mui/material/Box'
import { Button, IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { type Question, useConfirm } from '#/components/overlays/confirm'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import type { CodeButton } from './codeButton'
import type { Redemption } from './useRedemption'

/** The page of a scanned code: what it gives, over a bar. */
export function RedemptionFrame({
  title,
  bar,
  children,
}: {
  title?: string
  bar?: ReactNode
  children: ReactNode
}) {
  const { t } = useTranslator('frame')
  const { router } = useRouteNavigation()
  const left = (
    <IconButton.Close
      aria-label={t('close')}
      onClick={() => router.push(routes.GlobalHome)}
      sx={{ ml: '-8px' }}
    />
  )
  return (
    <BaseLayout header={{ type: 'modal', title: title || undefined, left }} margin customNavigation={bar}>
      <PageMeta />
      {children}
    </BaseLayout>
  )
}

type CheckBarProps = Redemption['actions'] & {
  state: Redemption['state']
  labels: Partial<Record<CodeButton, string>>
  question: Omit<Question, 'run'>
}

export function CheckBar({ state: { button, busy }, labels, question, onClaim, onSignUp }: CheckBarProps) {
  const confirm = useConfirm()
  const isVisitor = button === 'signUp'
  return (
    <Box sx={{ px: 5, py: 3, textAlign: 'center' }}>
      <Button
        size="main"
        variant={isVisitor ? 'text' : 'contained'}
        disabled={!isVisitor && (busy || button !== 'claim')}
        onClick={isVisitor ? onSignUp : () => confirm({ ...question, run: onClaim })}
      >
        {labels[button]}
      </Button>
    </Box>
  )
}
