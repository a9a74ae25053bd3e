/** For what may never end: rejects when the work takes longer than so many milliseconds. */
export const inTime = <Value>(patience: number, work: Promise<Value>) =>
  Promise.race([
    work,
    new Promise<never>((_, reject) => setTimeout(() => reject(new Error('It took too long')), patience)),
  ])
