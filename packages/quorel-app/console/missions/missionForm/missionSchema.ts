import type Joi from 'joi'
import { MissionType } from '#/api/enumerations/missions'
import { translateLabel } from '#/i18n/validation/fieldTexts'
import type { SchemaBuilder } from '#/i18n/validation/validate'
import { parseRadiusText, quizOf, type StoredMission } from './missionValues'

const label = (key: string) => translateLabel(`consoleMissionCreate.${key}`)

const checkRadius: Joi.CustomValidator<string> = (text, { error }) => {
  const metres = parseRadiusText(text)
  if (!Number.isInteger(metres)) return error('number.integer')
  return metres > 0 ? text : error('number.min', { limit: 1 })
}

const area = (joi: Joi.Root) =>
  joi.object({
    latitude: joi.number().label(label('gpsData.latitude')),
    longitude: joi.number().label(label('gpsData.longitude')),
    approximateAddress: joi.string().label(label('gpsData.approximateAddress')),
    radius: joi.string().custom(checkRadius).label(label('gpsData.radius')),
  })

function quiz(joi: Joi.Root, mayLack: { answer?: boolean; picture?: boolean }) {
  const text = (mayBeEmpty?: boolean) =>
    mayBeEmpty
      ? joi.string().allow('')
      : joi.string().when('/isNoQuiz', { is: false, otherwise: joi.allow('') })
  return joi.object({
    answer: text(mayLack.answer).max(50).label(label('content.quiz.answer')),
    image: joi.object({ uri: text(mayLack.picture).label(label('content.quiz.image.uri')) }),
  })
}

function storedContent(joi: Joi.Root, mission: StoredMission) {
  if (mission.type === MissionType.ItemCollect) {
    const item = joi.object({ itemId: joi.string(), requiredCount: joi.number() })
    return joi.object({ items: joi.array().items(item.optional()) })
  }
  if (mission.type !== MissionType.Quiz) return joi.any().optional()
  // Half a quiz may stay as it is.
  const { answer, image } = quizOf(mission)
  return quiz(joi, { answer: !answer && !!image.uri, picture: !image.uri && !!answer })
}

const time = (joi: Joi.Root) => joi.date().raw()

export const consoleMissionSchema: SchemaBuilder = (joi) => ({
  title: joi.string().max(50),
  description: joi.paragraphs().max(500),
  type: joi.string(),
  content: quiz(joi, {}),
  isNoQuiz: joi.boolean(),
  hasCheckIn: joi.boolean(),
  gpsData: joi.any().when('hasCheckIn', { is: false, otherwise: area(joi) }),
  reward: joi.object({
    item: joi.object({ id: joi.string().label(label('reward.item.id')) }).allow(null),
    gachaTicket: joi.object({ gachaTicketId: joi.string(), count: joi.number() }).allow(null),
  }),
  isGachaTicket: joi.boolean(),
  startedAt: time(joi).allow(null),
  expiredAt: time(joi).empty(null),
})

export const consoleMissionEditSchema =
  (mission: StoredMission): SchemaBuilder =>
  (joi) => ({
    ...consoleMissionSchema(joi),
    content: storedContent(joi, mission),
    expiredAt: time(joi).allow(null),
  })
