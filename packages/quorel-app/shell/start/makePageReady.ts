import type { ApolloClient } from '@apollo/client'
import type { PageComponent } from '#/components/page'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { declaredVariables, operationOf } from '#/shell/data/documentFacts'
import { dropEarlyQuery, type EarlyQuery, type PageQuery } from '#/shell/data/earlyQuery'
import { appHistory, longestTouch } from '#/shell/navigation/history'
import { isLeaving } from '#/shell/navigation/leaving'
import { accessTokenAtHand } from '#/shell/session/accessToken'
import { findPage, pageView } from './pageViews'
import type { Viewer } from './resolveRoute'
import type { RouteList } from './routeLists'

/**
 * A page whose tab is being touched: its query leaves, as the finger stays for about as long as an answer takes, and
 * with the stored answer it is drawn out of sight, so that the tap only shows it. Without a tap soon after, both go.
 */
export function makePageReady(client: ApolloClient, list: RouteList, path: string, viewer: Viewer) {
  const found = findPage(list, path, viewer)
  const page: PageComponent | undefined = found && pageView(found.page).loaded()
  if (!page) return
  const early = page.query && askFor(page.query, client, path, found?.params.artistId, viewer)
  if (!early) return appHistory.drawAhead(path)
  void early.answer.then(() => {
    // The tap may have been quicker.
    if (early.isStored && window.earlyQuery === early && !isLeaving()) appHistory.drawAhead(path)
  })
}

function askFor(
  { signed, guest, allowAnonymous, variables: variablesFor }: PageQuery,
  client: ApolloClient,
  path: string,
  artistId: string | undefined,
  viewer: Viewer,
) {
  const token = accessTokenAtHand()
  if (token === undefined) return undefined
  const query = (allowAnonymous ? viewer.hasAccount : viewer.isSigned) ? signed : guest
  const variables = variablesFor(artistId ?? runtimeConfig.artistId)
  // A page that is stored is drawn without an answer.
  if (client.readQuery({ query, variables }, true)) return undefined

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
  return early
}
