let lastTask: Promise<unknown> = Promise.resolve();

/**
 * Runs tasks one after another. Use this function for every task that reads and then changes the phone's notifications.
 * Otherwise, two tasks could use the same notification ids, or the previous guest's notifications could stay on the
 * phone after a sign-out.
 */
export function runInSequence<Result>(task: () => Promise<Result>): Promise<Result> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}
