declare module 'virtual:texts/*' {
  const texts: import('./lookup').Texts
  export default texts
}
