import { type FailureDetails, failure } from './failures.ts'

type Plan = { times: number } & (
  | { kind: 'fail'; message: string; details: FailureDetails }
  | { kind: 'lose'; message?: string }
)

type Mint = { fails?: boolean; seconds?: number }

/** What a test has ordered for the next call of a field, such as `checkoutCart`. */
export function createSwitches() {
  const plans = new Map<string, Plan>()
  let prizes: string[] = []
  let mint: Mint = {}

  return {
    fail({
      field,
      times = 1,
      message = 'Ordered failure',
      ...details
    }: { field: string; times?: number; message?: string } & FailureDetails) {
      plans.set(field, { kind: 'fail', times, message, details })
    },
    lose({ field, times = 1, message }: { field: string; times?: number; message?: string }) {
      plans.set(field, { kind: 'lose', times, message })
    },
    prizes({ itemIds }: { itemIds: string[] }) {
      prizes = [...itemIds]
    },
    nextPrize: () => prizes.shift(),
    mint(ordered: Mint) {
      mint = ordered
    },
    nextMint() {
      const next = mint
      mint = {}
      return next
    },
    /** Throws the ordered failure; tells when the answer is to get lost, or to be this error, after the work is done. */
    meet(field: string): boolean | string {
      const plan = plans.get(field)
      if (!plan) return false
      plan.times -= 1
      if (plan.times <= 0) plans.delete(field)
      if (plan.kind === 'fail') throw failure(plan.message, plan.details)
      return plan.message ?? true
    },
  }
}

export type Switches = ReturnType<typeof createSwitches>
