let lastTask: Promise<unknown> = Promise.resolve();

/**
 * Runs tasks one after another. Use this function for every task that reads and then changes the phone's notifications.
 * If two of them ran at the same time, they would use the same notification ids. If a sign-out ran at the same time,
 * the previous guest's notifications could stay on the phone.
 */
export function runInSequence<Result>(task: () => Promise<Result>): Promise<Result> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}
