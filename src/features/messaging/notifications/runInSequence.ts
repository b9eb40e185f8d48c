let lastTask: Promise<unknown> = Promise.resolve();

/**
 * Runs the tasks one after another. Use it for each task that reads the phone's notifications and then changes them.
 * Two such tasks at the same time would use the same ids. And if a sign-out overtook one, the previous guest's
 * notifications would stay on the phone.
 */
export function runInSequence<Result>(task: () => Promise<Result>): Promise<Result> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}
