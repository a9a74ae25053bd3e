import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { PreSaleLotteryApplicantFragment } from '#/api/fragments/pre-sales.generated'
import { StatusPill } from '#/components/chips/StatusPill'
import { styleMixins } from '#/components/layout/styleMixins'
import { applicationView } from '#/components/preSales/applicationStatuses'
import { wonChoiceOf } from '#/components/preSales/appliedChoice'
import { formatPreSaleTimes } from '#/components/preSales/preSaleCards'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

const card = { borderRadius: 2 }
const body = { gap: 2, p: 4, overflowWrap: 'anywhere' }
const band = { display: 'flex', alignItems: 'center', minHeight: 38, px: 4, bgcolor: 'grey.100' }

export function LotteryApplicationRow({ application }: { application: PreSaleLotteryApplicantFragment }) {
  const { t } = useTranslator('lotteryApplications')
  const { preSale, status, resultNoticedAt } = application
  const choice = wonChoiceOf(application) ?? application.choiceItemDetails?.[0]
  const subLine = [preSale?.event?.title, choice?.skuUnit?.unitName].filter(Boolean).join('/')
  return (
    <Card elevation={0} sx={card}>
      <ButtonBase
        href={generatePath(routes.LotteryApplicationDetail, { preSaleId: preSale?.id ?? '' })}
        sx={{ display: 'block' }}
      >
        <Stack sx={body}>
          <StatusPill tone={applicationView(application).tone}>{t(`${status}`, '')}</StatusPill>
          <Typography variant="h5" component="h2">
            {preSale?.title}
          </Typography>
          {subLine && (
            <Typography variant="body2" color="textSecondary" sx={styleMixins.lineCamp(2)}>
              {subLine}
            </Typography>
          )}
        </Stack>
        {!!resultNoticedAt && (
          <Typography variant="caption" sx={band}>
            {t('resultNoticedAt')}
            {formatPreSaleTimes(resultNoticedAt)}
          </Typography>
        )}
      </ButtonBase>
    </Card>
  )
}

export const LotteryApplicationRowSkeleton = () => (
  <Card elevation={0} sx={card}>
    <Stack sx={body}>
      {['20%', '100%', '50%'].map((width) => (
        <SkeletonText key={width} width={width} />
      ))}
    </Stack>
    <Box sx={band} />
  </Card>
)
