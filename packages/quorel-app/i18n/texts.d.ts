declare module 'virtual:texts/*' {
  const texts: import('./lookup.ts').Texts
  export default texts
}
