import Stack from '@mui/material/Stack'
import { CautionText, Icons } from 'quorel-ui'
import { StepButtons } from '#/components/layout/StepButtons'
import type { ViewProps } from '#/components/page'
import { ValueRow } from '#/components/sections/Facts'
import { nextNoon } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { UnitPrice } from '../amounts'
import { Block, Frame, Note, Text } from '../notes'
import { Heading, ResalePage } from '../ResalePage'
import { resalePeriodOf, TicketBlock } from '../ticketBlocks'
import type { useResaleApplicationDetail } from './useResaleApplicationDetail'

const namespace = 'resaleApplicationDetail'

export function ResaleApplicationDetailTemplate({
  state,
  onSubmit,
}: ViewProps<typeof useResaleApplicationDetail>) {
  const { t } = useTranslator(namespace)
  return (
    <ResalePage title={t('title')} defaultBackPage={state.backPath} help="resaleApply" of={state.item}>
      {(item) => (
        <>
          <Heading>{t('resaleInfo')}</Heading>
          {state.entryPath && (
            <Stack sx={{ gap: 4, mb: 8 }}>
              <CautionText type="error">{t('alreadyApplied')}</CautionText>
              <StepButtons main={{ children: t('checkResaleApplication'), href: state.entryPath }} />
            </Stack>
          )}
          <Block title={t('ticketTitle')} Icon={Icons.Error}>
            <Text>{t('ticketDesc')}</Text>
            <Note>{t('ticketNote')}</Note>
            <Frame>
              <Text>{t('applicationPeriod', { date: resalePeriodOf(item) })}</Text>
              <Text>{t('nextLotteryDate', { date: nextNoon() })}</Text>
            </Frame>
          </Block>
          <TicketBlock title={t('exhibitionContent')} item={item} />
          <Block title={t('exhibitInfo')}>
            <ValueRow label={t('ticketPrice')}>
              <UnitPrice namespace={namespace} item={item} />
            </ValueRow>
            <ValueRow label={t('exhibitNumber')}>
              {t('exhibitNumberValue', { number: item.resaleOpenCount ?? 0 })}
            </ValueRow>
            <ValueRow label={t('applicationNumber')}>
              {t('applicationNumberValue', { number: item.resaleRaffleAppliedCount ?? 0 })}
            </ValueRow>
          </Block>
          {!state.entryPath && <StepButtons main={{ children: t('submit'), onClick: onSubmit }} />}
        </>
      )}
    </ResalePage>
  )
}
