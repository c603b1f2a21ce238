/** Tells `npm test`, which started jest or Playwright, how many files or roads have ended. */
module.exports = class ProgressReporter {
  ended = 0;

  tell() {
    process.send?.(`${this.ended} of ${this.total}`);
  }
  tellNext() {
    this.ended += 1;
    this.tell();
  }

  // Jest calls these two,
  onRunStart({ numTotalTestSuites }) {
    this.total = numTotalTestSuites;
    this.tell();
  }
  onTestResult() {
    this.tellNext();
  }

  // and Playwright these.
  onBegin(_settings, suite) {
    this.total = suite.allTests().length;
    this.tell();
  }
  onTestEnd() {
    this.tellNext();
  }
};
