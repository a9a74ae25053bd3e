import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { TabPanels } from '#/components/layout/TabPanels'
import type { ViewProps } from '#/components/page'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import { TutorialStep } from './TutorialStep'
import type { useTutorial } from './useTutorial'

export function TutorialTemplate({ state, onNext, onSkip }: ViewProps<typeof useTutorial>) {
  const { images, step } = state
  return (
    <BaseLayout safeArea={{ pt: 0 }}>
      <PageMeta title={useRouteTitle()} />
      <TabPanels value={step}>
        {images.map((image, index) => (
          <TutorialStep
            key={image}
            image={image}
            index={index}
            count={images.length}
            onNext={onNext}
            onSkip={onSkip}
          />
        ))}
      </TabPanels>
    </BaseLayout>
  )
}
