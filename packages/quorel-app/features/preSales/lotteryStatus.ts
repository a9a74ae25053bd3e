import type { Ask } from '#/shell/data/sendCharge'
import { LotteryApplicationStatusDocument } from './lotteryStatus.generated'

/** The fan's application as the service has it now: what tells whether an unanswered step has happened. */
export const askApplication = async (ask: Ask, preSaleId: string) =>
  (await ask(LotteryApplicationStatusDocument, { preSaleId })).preSaleLotteryApplicant
