/** Where visits begin. All other pages stand in `pages.ts`, which is no part of the first load. */
export const landingPages = {
  Top: () => import('#/features/account/Top/TopPage'),
  GlobalHome: () => import('#/features/home/GlobalHome/GlobalHomePage'),
  ArtistTop: () => import('#/features/artists/ArtistTop/ArtistTopPage'),
  ArtistCollections: () => import('#/features/artists/ArtistCollections/ArtistCollectionsPage'),
}
