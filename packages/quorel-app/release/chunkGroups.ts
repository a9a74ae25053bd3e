import type { Plugin, Rolldown } from 'vite'

/**
 * Left alone, every set of screens that shares a module would get a file for it. A group takes the modules
 * that it names and all that they import, unless a group further up has it.
 */
const groups: Record<string, RegExp> = {
  'backend-app': /\/services\/backendApp\./,
  identity: /\/session\/identityLibrary\./,
  // What nearly every screen needs.
  screen:
    /\/components\/(layout\/(BaseLayout|\w+TabPage|LowerParts)|states\/PageState|lists\/InfiniteList)\.|\/data\/(useAudienceQuery|useLoaded|usePagedList)\.|\/react\/hooks\/useMutation\.|\/fragments\/(artists|gacha|memberships)\.texts|\/(current-live|tenantTraits|analyticsItems|Lock|VolumeOff|boxes|CoverPicture|InformationModal|MenuListItem|PointDisplay|entries|MessageLink|sharing\/clipboard)\.|\/material\/(Card|CardActionArea|Modal)\//,
  'artist-home': /\/ArtistTop\/ArtistTopPage\./,
  // The side menu has an entry of this name, and would take the texts with it.
  'wallet-texts': /\bja\/wallet$/,
  'rare-buttons': /\/rareButtons\./,
  'icon-buttons': /\/iconButtons\./,
  // What most screens draw their cards with, and small helpers that would tie the groups below to one another.
  pieces:
    /\/(ItemImageArea|SkeletonText|Divider|Repeated|SectionTitle|Caption|useOneAtATime|textHash|MembersOnlyNotice|usePremiumLink|CalendarTodayOutlined)\.|\/@mui\/.*\/(owner(Window|Document)|(use|merge)SlotProps|useControlled|getActiveElement|contains|debounce)\./,
  panels: /\/(SnapRow|MediaVeil|MembersOnlyPostNotice|PanelStrip|enumerations\/posts)\./,
  chips: /\/ScrollTag\./,
  sheets: /\/components\/\w+\/(BottomSheetModal|ModalHeader|FullScreenPageModal|BarButton)\./,
  charges: /\/data\/(useCharge|showChargeFailure|forgetHoldings)\./,
  'roving-focus': /\/utils\/useRovingTabIndex\//,
  tabs: /\/components\/\w+\/(ScrollableTabs|TabPanels)\./,
  'popup-menu': /\/components\/\w+\/PopupMenu\./,
  drawer: /\/material\/Drawer\//,
  'post-card': /\/components\/posts\/PostCard\./,
  'thread-card': /\/components\/threads\/ThreadCard\./,
  'store-cards': /\/components\/store\/StoreItemCard\.|\/search\/useHostedSearch\./,
  'mission-card': /\/components\/missions\/MissionCard\./,
  'event-card': /\/components\/events\/EventListCard\./,
  'side-menu': /\/components\/menus\/SideMenu\./,
}

export const chunkGroups: Rolldown.CodeSplittingGroup[] = [
  { name: 'shell', tags: ['$initial' as const] },
  ...Object.entries(groups).map(([name, test]) => ({ name, test })),
].map((group, index, all) => ({ ...group, priority: all.length - index }))

const runAtOnce = ['screen', 'artist-home']

/** Lets Chromium compile the first screen's code while it arrives, on another thread, not at each first call. */
export const compileHints = (): Plugin => ({
  name: 'compile-hints',
  generateBundle: {
    // The hint must be the first line, and Vite puts one of its own before any banner.
    order: 'post',
    handler(_, bundle) {
      for (const chunk of Object.values(bundle)) {
        if (chunk.type !== 'chunk' || !(chunk.isEntry || runAtOnce.includes(chunk.name))) continue
        chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`
        const map = bundle[`${chunk.fileName}.map`]
        if (map?.type === 'asset') map.source = String(map.source).replace('"mappings":"', '$&;')
      }
    },
  },
})
