const LONGEST_WAIT = 1000;

/** For questions to the phone, which may never answer: resolves with undefined after a second without an answer. */
export const answerInTime = <Answer>(answer: Promise<Answer>) =>
  Promise.race([answer, new Promise<undefined>((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
