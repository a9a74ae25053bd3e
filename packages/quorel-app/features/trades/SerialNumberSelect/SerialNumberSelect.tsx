import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { HelpLink } from '#/components/links/HelpLink'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { useTranslator } from '#/i18n/useTranslator'
import type { Loaded } from '#/shell/data/useLoaded'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { type Choice, type Holding, selectableSerials } from './tradeSteps'

interface SerialNumberSelectProps {
  holding: Loaded<Holding>
  onNext: (choice: Choice) => void
  onBack: () => void
}

export function SerialNumberSelect({ holding, onNext, onBack }: SerialNumberSelectProps) {
  const { t } = useTranslator('serialNumberSelect')
  return (
    <BaseLayout margin header={{ back: true, onBack, title: t('title') }}>
      <Typography variant="body2" color="textSecondary" sx={{ pt: 4 }}>
        {t('selectASerialNumber')}
      </Typography>
      <HelpLink
        href={helpPageUrl('serialNumber')}
        color="primary"
        underline="none"
        sx={{ display: 'inline-flex', alignItems: 'center', gap: 1, py: 2 }}
      >
        {t('whatIsSerialNumber')}
        <Icons.Help sx={{ fontSize: 16, color: 'inherit' }} />
      </HelpLink>
      <InfiniteList
        nodes={selectableSerials(holding.data).map((serial) => (
          <SerialRow key={serial.serialId} onChoose={() => onNext({ serial })}>
            {serial.formattedSerialNumber}
          </SerialRow>
        ))}
        componentProps={{ spacing: 0 }}
        loading={holding.status === 'loading'}
        error={holding.error}
        loadingComponent={[1, 2, 3, 4, 5].map((row) => (
          <SerialRow key={row}>
            <Skeleton width="25%" />
          </SerialRow>
        ))}
        emptyMessage={t('emptyMessage')}
      />
    </BaseLayout>
  )
}

function SerialRow({ children, onChoose }: { children: ReactNode; onChoose?: () => void }) {
  const { t } = useTranslator('serialNumberSelect')
  return (
    <Stack direction="row" sx={{ alignItems: 'center', py: 3, borderBottom: 1, borderColor: 'grey.100' }}>
      <Typography variant="h5" component="div" color="textSecondary" sx={{ flex: 1 }}>
        {children}
      </Typography>
      <Button disabled={!onChoose} onClick={onChoose}>
        {t('choice')}
      </Button>
    </Stack>
  )
}
