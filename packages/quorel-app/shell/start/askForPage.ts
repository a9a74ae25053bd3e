import type { ApolloClient } from '@apollo/client'
import type { PageComponent } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { declaredVariables, operationOf } from '#/shell/data/documentFacts'
import { dropEarlyQuery, type EarlyQuery } from '#/shell/data/earlyQuery'
import { accessTokenAtHand } from '#/shell/session/accessToken'
import { findPage, pageView } from './pageViews'
import type { Viewer } from './resolveRoute'
import type { RouteList } from './routeLists'

const longestTouch = 3000

/**
 * Sends the query of a page whose tab is being touched: the finger stays for as long as an answer takes, which is
 * stored as it comes. Without a tap soon after, the page asks anew.
 */
export function askForPage(client: ApolloClient, list: RouteList, path: string, viewer: Viewer) {
  const found = findPage(list, path, viewer)
  const page: PageComponent | undefined = found && pageView(found.page).loaded()
  const token = accessTokenAtHand()
  if (!found || !page?.query || token === undefined) return
  const { signed, guest, allowAnonymous, variables: variablesFor } = page.query
  const query = (allowAnonymous ? viewer.hasAccount : viewer.isSigned) ? signed : guest
  const variables = variablesFor(found.params.artistId ?? runtimeConfig.artistId)
  // A page that is stored is drawn without an answer.
  if (client.readQuery({ query, variables }, true)) return

  // Nothing ends a request whose answer is lost: the next touch must not wait for it too.
  const context = { token, queryDeduplication: false }
  const early: EarlyQuery = {
    operationName: operationOf(query).name!.value,
    variables: JSON.stringify(declaredVariables(query, variables)),
    token,
    path,
    answer: client.query({ query, variables, fetchPolicy: 'no-cache', context }).then(
      (answer) => {
        const data = answer.data as Record<string, unknown>
        // A page that has been drawn without it stores it by itself.
        if (window.earlyQuery === early) {
          client.writeQuery({ query, variables, data, broadcast: false })
          early.isStored = true
        }
        return { data }
      },
      () => undefined,
    ),
  }
  window.earlyQuery = early
  setTimeout(() => window.earlyQuery === early && dropEarlyQuery(), longestTouch)
}
