let lastTask: Promise<unknown> = Promise.resolve();

/**
 * Whoever reads what the phone holds and then changes it does so here, one after another: two at once would number
 * their notifications alike, and one that a sign-out overtakes would leave the former guest's behind.
 */
export function runInSequence<Result>(task: () => Promise<Result>): Promise<Result> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}
