import { writeFileSync } from 'node:fs'

/** Writes to `TEST_REPORT` how each test has ended, and how often something failed outside of them. */
export default class {
  onTestRunEnd(files, unhandledErrors) {
    const tests = files.flatMap((file) =>
      [...file.children.allTests()].map((test) => ({
        id: test.id,
        name: test.fullName,
        file: file.moduleId,
        outcome: test.result().state,
      })),
    )
    // Such as a file that doesn't load: it has no test that could fail.
    const errors = files.flatMap((file) =>
      [file, ...file.children.allSuites()].flatMap((suite) => suite.errors()),
    )
    writeFileSync(
      process.env.TEST_REPORT,
      JSON.stringify({ tests, errors: errors.length + unhandledErrors.length }),
    )
  }
}
