import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import type { ComponentType, SyntheticEvent } from 'react'
import { MissionLabel } from '#/api/enumerations/missions'
import { Form } from '#/components/forms/Form'
import { TextInputField } from '#/components/forms/fields'
import type { AreaWatch } from '#/components/location/useAreaWatch'
import { useLoginGate } from '#/components/login/loginGate'
import { useTranslator } from '#/i18n/useTranslator'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import type { MissionType } from '#/schema/types.generated'
import { missionButton } from '../missionRules'
import { RequiredItemRow } from '../RequiredItemRow'
import { MissionGpsBlock } from './MissionGpsBlock'
import type { Mission } from './useMissionDetail'

interface SectionProps {
  mission: Mission
  watch: AreaWatch
  busy: boolean
  onSubmitAnswer: (values: { answer: string }) => Promise<void>
  onSubmitAnswerItem: () => void
}

/** Without `onClick` it sends the form around it. */
function MissionActionButton({ mission, watch, busy, onClick }: SectionProps & { onClick?: () => void }) {
  const { t } = useTranslator('missionDetail')
  const { handleLoginModal } = useLoginGate()
  const { text, disabled } = missionButton(mission, watch.isInside)
  return (
    <Button
      type={onClick ? 'button' : 'submit'}
      size="main"
      disabled={disabled}
      loading={busy}
      onClick={handleLoginModal<SyntheticEvent>(onClick)}
    >
      {t(text)}
    </Button>
  )
}

const Area = ({ mission, watch }: SectionProps) =>
  mission.gpsData && <MissionGpsBlock area={mission.gpsData} watch={watch} />

const withAnswer: SchemaBuilder = (joi) => ({ answer: joi.string().max(50) })
const withoutAnswer: SchemaBuilder = (joi) => ({ answer: joi.any().optional() })

function QuizMissionSection(props: SectionProps) {
  const { noAnswer, label, content } = props.mission
  const picture = !noAnswer && content?.image?.uri
  return (
    <>
      <Area {...props} />
      <Form
        namespace="missionDetail"
        schema={noAnswer ? withoutAnswer : withAnswer}
        defaultValues={{ answer: '' }}
        keptAs="answer"
        onSubmit={props.onSubmitAnswer}
      >
        <Stack spacing={4}>
          {picture && (
            <Box
              component="img"
              src={picture}
              alt=""
              sx={{ width: 1, aspectRatio: 'auto 4 / 3', borderRadius: 2 }}
            />
          )}
          {!noAnswer && label === MissionLabel.New && <TextInputField name="answer" autoComplete="off" />}
          <MissionActionButton {...props} />
        </Stack>
      </Form>
    </>
  )
}

function ItemCollectMissionSection(props: SectionProps) {
  const { t } = useTranslator('missionDetail')
  const { content } = props.mission
  const required = content && 'items' in content ? content.items : null
  return (
    <>
      <Area {...props} />
      <Stack spacing={5}>
        {required?.map(({ itemId, item, requiredCount, ownedCount }) => (
          <RequiredItemRow key={itemId} item={item} requiredCount={requiredCount}>
            <Typography variant="caption" color="textSecondary" align="right">
              {t('numberOfOwned')} {ownedCount ?? 0}/{item?.issuedNumber ?? '∞'}
            </Typography>
          </RequiredItemRow>
        ))}
      </Stack>
      <MissionActionButton {...props} onClick={props.onSubmitAnswerItem} />
    </>
  )
}

const sections: Record<MissionType, ComponentType<SectionProps>> = {
  quiz: QuizMissionSection,
  item_collect: ItemCollectMissionSection,
  twitter_retweet: MissionActionButton,
  twitter_follow: MissionActionButton,
}

/** What there is to do, by the mission's type. */
export function MissionSection(props: SectionProps) {
  const Section = props.mission.type && sections[props.mission.type]
  return Section && <Section {...props} />
}

export const MissionSectionSkeleton = () => (
  <>
    <Skeleton variant="rectangular" height={335} sx={{ borderRadius: 2 }} />
    <Skeleton
      variant="rectangular"
      width={244}
      height={44}
      sx={{ alignSelf: 'center', borderRadius: '22px' }}
    />
  </>
)
