import Box from '@mui/material/Box'
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { isMobileUserAgent } from '#/shell/theme/AppThemeRoot'
import { fading, ReaderFrame, readerColumn, WaitingReader } from '../ReaderFrame'
import type { ReaderProps } from '../readerProps'
import { SwipeDirectionGuide } from '../SwipeDirectionGuide'
import { NextStoryPanel } from '../stories/NextStoryPanel'
import { StoryNavigationBar } from '../stories/StoryNavigationBar'
import { StoryPurchaseDialog } from '../stories/StoryPurchaseDialog'
import { storyNeighbours } from '../stories/storyRules'
import { useStories } from '../stories/useStories'
import { useWholeSeries } from '../stories/useWholeSeries'
import { PageCarousel, type PageSize } from './PageCarousel'
import { PageNumberIndicator } from './PageNumberIndicator'
import { PageSlider } from './PageSlider'
import { type RecordForm, tapStep } from './pageRules'
import { useReaderControls } from './useReaderControls'
import { useReadingPlace } from './useReadingPlace'

/** Where the readers of PDFs and of pictures differ. */
export interface ReaderManner {
  record: RecordForm
  /** How many pages on either side are drawn ahead. */
  reach: number
  startsWithControls?: boolean
  /** Without it the guide stays until the first touch. */
  guideMilliseconds?: number
  /** The panel counts as a page in the total and on the slider. */
  countsPanel?: boolean
  /** On a phone, a book of so many pages moves only when the finger leaves the slider. */
  followsSliderBelow?: number
  /** Turning the phone sideways goes to the first page of a pair. */
  pairsPagesSideways?: boolean
  /** What happens before a link leads to another page. */
  beforeLink: 'close' | 'rewind'
}

interface Props extends ReaderProps {
  manner: ReaderManner
  isRightToLeft: boolean
  /** Undefined until the pages are known; meanwhile `placeholder` is shown, or else the loading picture. */
  pageCount?: number
  placeholder?: ReactNode
  renderPage: (index: number, size: PageSize) => ReactNode
}

export function PageReader({ manner, isRightToLeft, pageCount, placeholder, renderPage, ...props }: Props) {
  const { item, direction, point, purchasingItem } = props
  useWholeSeries(item)
  // A reader that can't sell a story must not offer it, nor points for it.
  const ownedOnly = !props.onBuyItem && !props.isConsolePage
  const { prevItem, nextItem, hasPrevItem, hasNextItem } = storyNeighbours(item, { ownedOnly })
  const hasPanel = hasNextItem && !props.hiddenLastPage
  const slideCount = pageCount === undefined ? 0 : pageCount + Number(hasPanel)

  const { index, goTo, markClosed } = useReadingPlace(manner.record, item.id ?? '', slideCount)
  const controls = useReaderControls({ ...manner, isReady: pageCount !== undefined })
  // A guide that waits for a touch would lie over the page where somebody reads on.
  if (index && controls.hasGuide && !manner.guideMilliseconds) controls.hideGuide()
  const [dragged, setDragged] = useState<number>()
  const stories = useStories(props, () => {
    controls.hide()
    markClosed()
  })
  useTurnSideways(() => manner.pairsPagesSideways && index && goTo(index - (index % 2)))

  const frame = {
    title: item.title,
    onClickShare: props.onClickShare,
    onClose() {
      markClosed()
      props.onClose()
    },
  }
  if (pageCount === undefined || index === undefined)
    return <WaitingReader {...frame}>{placeholder}</WaitingReader>

  const isPhone = isMobileUserAgent()
  const isOnPanel = hasPanel && index === pageCount
  const hasBars = controls.hasBars || isOnPanel
  const total = manner.countsPanel ? slideCount : pageCount
  const numbered = Math.min(dragged ?? index, total - 1)
  const beforeLink = manner.beforeLink === 'close' ? props.onClose : () => goTo(0)

  const turnTo = (next: number) => {
    controls.hideGuide()
    goTo(next)
  }

  const onTap = (share: number) => {
    const step = tapStep(share, { isPhone, isRightToLeft })
    if (step) turnTo(index + step)
    else controls.toggle()
  }

  const onDrag = (next: number) => {
    controls.showNumber()
    setDragged(next)
    if (!isPhone || pageCount < (manner.followsSliderBelow ?? Infinity)) goTo(next)
  }

  const onDrop = (next: number) => {
    setDragged(undefined)
    goTo(next)
  }

  const panel = nextItem && (
    <NextStoryPanel
      story={nextItem}
      inert={!isOnPanel}
      point={point}
      purchasingItem={purchasingItem}
      onOpen={stories.openFromPanel}
      onGoToFirstPage={() => goTo(0)}
      onOpenComments={() => {
        beforeLink()
        stories.openComments(nextItem)
      }}
    />
  )

  return (
    <ReaderFrame {...frame} isBare={!hasBars}>
      <PageCarousel
        key={String(isRightToLeft)}
        slideCount={slideCount}
        index={index}
        isRightToLeft={isRightToLeft}
        reach={manner.reach}
        renderSlide={(slide, size) => (slide < pageCount ? renderPage(slide, size) : panel)}
        onSwipe={turnTo}
        onTap={onTap}
      />
      <PageNumberIndicator page={numbered + 1} total={total} visible={controls.hasNumber && !isOnPanel} />
      <Box
        sx={{ ...readerColumn, position: 'absolute', inset: 'auto 0 0', zIndex: 2, pointerEvents: 'none' }}
      >
        <Box sx={{ ...sliderStrip, ...fading(controls.hasBars && !isOnPanel) }}>
          <PageSlider
            index={numbered}
            total={total}
            isRightToLeft={isRightToLeft}
            onDrag={onDrag}
            onDrop={onDrop}
          />
        </Box>
        <Box
          sx={{
            ...fading(hasBars),
            pb: safeAreaInsets.safeAreaBottom,
            bgcolor: hasNextItem || hasPrevItem ? 'grey.100' : 'background.default',
          }}
        >
          <StoryNavigationBar
            item={item}
            direction={direction}
            hiddenNextBack={props.hiddenNextBack}
            disabledNext={!hasNextItem}
            disabledPrev={!hasPrevItem}
            onNextButtonClick={() => stories.openNeighbourStory(nextItem)}
            onPrevButtonClick={() => stories.openNeighbourStory(prevItem)}
            onCloseModal={beforeLink}
          />
        </Box>
      </Box>
      <SwipeDirectionGuide open={controls.hasGuide && !isOnPanel} direction={direction} />
      {stories.dialog && <StoryPurchaseDialog {...stories.dialog} point={point} />}
    </ReaderFrame>
  )
}

const sliderStrip = {
  display: 'flex',
  alignItems: 'center',
  height: 50,
  px: 6,
  bgcolor: 'background.default',
}

function useTurnSideways(callback: () => void) {
  const onTurn = useEffectEvent(callback)
  useEffect(() => {
    const sideways = matchMedia('(orientation: landscape)')
    const listener = () => sideways.matches && onTurn()
    sideways.addEventListener('change', listener)
    return () => sideways.removeEventListener('change', listener)
  }, [])
}
