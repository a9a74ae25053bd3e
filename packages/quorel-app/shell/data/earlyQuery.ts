import { ApolloLink, type DocumentNode, type OperationVariables } from '@apollo/client'
import { canonicalStringify } from '@apollo/client/utilities'
import { useMemo } from 'react'
import { from, mergeMap, of } from 'rxjs'
import { accessTokenAtHand } from '#/shell/session/accessToken'
import { learnServiceTime } from './clock'
import { declaredVariables, operationOf } from './documentFacts'

type Answer = { data: Record<string, unknown> }

/** What a page asks for first, by who looks. */
export interface PageQuery {
  signed: DocumentNode
  guest: DocumentNode
  /** Guests with an account are asked for as if they had signed in. */
  allowAnonymous?: boolean
  variables: (artistId: string) => OperationVariables
}

/**
 * A page's query that was sent before the page could do so itself: the first page's by `index.html`, while the
 * application is still on its way, any other as its tab is touched.
 */
export interface EarlyQuery {
  operationName: string
  variables: string
  /** In whose name it was asked; null for a visitor. */
  token: string | null
  /** Undefined when it has failed in any way. */
  answer: Promise<Answer | undefined>
  /** The same, once it is there. */
  arrived?: Answer
  /** Held, so that the page has it at once. */
  picture?: HTMLImageElement
  /** For `learnServiceTime`. */
  times?: [written: number, askedAt: number, receivedAt: number]
  /** Where the page is, unless it is the first. */
  path?: string
  /** The data client holds the answer already. */
  isStored?: boolean
}

declare global {
  interface Window {
    earlyQuery?: EarlyQuery
  }
}

/** When the user changes the answer is out of date, as it is once the first page is left. */
export const dropEarlyQuery = () => {
  window.earlyQuery = undefined
}

function findEarly(operationName: string | undefined, variables: OperationVariables, token: string | null) {
  const early = window.earlyQuery
  const isSame =
    early?.operationName === operationName &&
    early?.token === token &&
    early?.variables === JSON.stringify(variables)
  return isSame ? early : undefined
}

/** Gives an operation the answer to the same query of the same viewer, once. After a failure it asks itself. */
export const takeEarlyAnswer = new ApolloLink((operation, forward) => {
  const { authorization } = operation.getContext().headers ?? {}
  const token = authorization?.replace('Bearer ', '') ?? null
  const early = findEarly(operation.operationName, operation.variables, token)
  if (!early) return forward(operation)
  dropEarlyQuery()
  return from(early.answer).pipe(mergeMap((answer) => (answer ? of(answer) : forward(operation))))
})

function findEarlyFor(query: DocumentNode, variables: OperationVariables) {
  const token = window.earlyQuery && accessTokenAtHand()
  if (token === undefined) return undefined
  return findEarly(operationOf(query).name?.value, declaredVariables(query, variables), token)
}

/** What that answer holds, if it is there already. Whoever stores all of it drops it, so that nobody else does. */
export const earlyAnswerTo = (query: DocumentNode, variables: OperationVariables) =>
  findEarlyFor(query, variables)?.arrived?.data

/** Whether the answer was stored while the page's tab was touched: it is as new as it can be. */
export const useStoredAhead = (query: DocumentNode, variables: OperationVariables) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: other variables are asked for as ever, also on the way back
  useMemo(() => !!findEarlyFor(query, variables)?.isStored, [query, canonicalStringify(variables)])

/** The date of the answer counts, whoever takes it. */
export async function learnEarlyTime() {
  const early = window.earlyQuery
  await early?.answer
  if (early?.times) learnServiceTime(...early.times)
}
