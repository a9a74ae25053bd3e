import { useState } from 'react'
import { ItemType } from '#/api/enumerations/items'
import { useOneAtATime } from '#/shell/data/useOneAtATime'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useAnalytics, useTrackWithKey } from '#/shell/services/analytics'
import { storeItemEntry, storeListOf } from '#/shell/services/analyticsItems'
import type { ReaderProps } from '../readerProps'
import { readingOn } from './readingOn'
import { isOwned, presentStory, type Story, storyStep } from './storyRules'

/** The ways to a neighbouring story, and its purchase. `onLeave` runs before a story button leaves this one. */
export function useStories(props: ReaderProps, onLeave: () => void) {
  const { item, purchasingItem, onBuyItem, onOpenPointCharge } = props
  const { router } = useRouteNavigation()
  const { analytics } = useAnalytics()
  const track = useTrackWithKey()
  const [question, setAsked] = useState<Story>()
  const asked = question && presentStory(question, item)
  const { run, isRunning: isBuying } = useOneAtATime()
  const artistId = item.issuedArtist?.id ?? ''

  const paramsOf = (story: Story) => ({ itemId: story.itemId ?? '' })
  const read = (story: Story) => {
    readingOn.start(paramsOf(story).itemId)
    router.replace(generatePath(routes.OwnedItemDetail, paramsOf(story)))
  }

  function trackStoryCheckout(story: { id: string; title: string; price: number }) {
    const entry = storeItemEntry({ ...story, type: ItemType.Magazine }, { page: 1, artistId })
    for (const event of ['add_to_cart', 'begin_checkout'])
      analytics?.track(event, {
        ...storeListOf(artistId),
        item_list_name: 'Magazine Viewer',
        isInstant: true,
        items: [{ ...entry, item_category4: null, quantity: 1 }],
      })
  }

  async function confirmStoryPurchase(story: Story) {
    if (!story.item?.id || !onBuyItem) return
    const bought = { id: story.item.id, title: story.item.title ?? '', price: story.item.price ?? 0 }
    try {
      trackStoryCheckout(bought)
      await onBuyItem(bought.id, bought.price, bought.title)
    } catch {
      // The caller has said why; the dialog stays for another try.
      return
    }
    setAsked(undefined)
    read(story)
  }

  return {
    openNeighbourStory(story?: Story) {
      if (!story) return
      const step = storyStep(story, props)
      if (step === 'ask') return setAsked(story)
      if (step === 'charge') return onOpenPointCharge?.()
      onLeave()
      if (step === 'read') read(story)
      else router.replace(generatePath(routes.ConsoleItemDetail, paramsOf(story)), { isReading: true })
    },
    openFromPanel(story: Story) {
      const step = storyStep(story, { point: props.point })
      if (step === 'read') return read(story)
      if (step === 'charge' && onOpenPointCharge) return onOpenPointCharge()
      track('click_purchaseNextItem', { artistId, ...paramsOf(story) })
      setAsked(story)
    },
    openComments(story: Story) {
      track('click_comment', { artistId, name: 'magazine_last' })
      router.push(generatePath(routes.ItemComment, paramsOf(story)))
    },
    dialog: asked &&
      !isOwned(asked) && {
        story: asked,
        busy: purchasingItem,
        onConfirm: () => run(() => confirmStoryPurchase(asked)),
        onClose: () => isBuying() || setAsked(undefined),
      },
  }
}
