import { ApolloLink } from '@apollo/client'
import { from, mergeMap } from 'rxjs'
import { isGenerated, textsOf } from '#/api/documentTexts'

/** A document that was written by hand gets its text from the general printer, which no first load brings. */
export const writeOut = new ApolloLink((operation, forward) => {
  const { query } = operation
  if (!import.meta.env.PROD || isGenerated(query)) return forward(operation)
  return from(import('graphql/language/printer')).pipe(
    mergeMap(({ print }) => {
      // In our texts, these stand around what the service isn't sent.
      textsOf.set(query, [print(query).replaceAll('<', '\\u003c')])
      return forward(operation)
    }),
  )
})
