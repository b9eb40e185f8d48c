import type { ApiEpicDescriptor, EpicTrigger } from "./ApiEpicDescriptor";
import { createApiEpic } from "./createApiEpic";
import type { AppEpic } from "./EpicDependencies";

type ContentEpicDescriptor<T extends EpicTrigger, Reply> = Omit<ApiEpicDescriptor<T, Reply>, "apiPath" | "type"> & {
  /** Path of the request, usually created by `anchorSearch`. */
  contentPath: ApiEpicDescriptor<T, Reply>["apiPath"];
};

/**
 * Removes results without data, which editors haven't completed yet, so that the rest can still be shown. If a search
 * finds nothing, `results` may be missing. Content files are arrays, not search results, and are returned unchanged.
 */
function removeResultsWithoutData<Reply>(reply: Reply): Reply {
  if (Array.isArray(reply)) return reply;
  const { results = [] } = reply as { results?: { data?: unknown }[] };
  return { ...reply, results: results.filter(({ data }) => data) };
}

/**
 * Creates an epic for a search in the content service. The same search isn't repeated within two minutes, unless the
 * action sets `force`, or the descriptor sets another throttle.
 */
export function createContentEpic<const T extends EpicTrigger, Reply>({
  contentPath,
  options,
  successActionCreator,
  ...descriptor
}: ContentEpicDescriptor<T, Reply>): AppEpic {
  const { throttle } = options ?? {};
  return createApiEpic({
    ...descriptor,
    successActionCreator: (reply: Reply, ...context) =>
      successActionCreator?.(removeResultsWithoutData(reply), ...context),
    apiPath: contentPath,
    type: "getContentJson",
    options: { ...options, throttle: throttle?.time === undefined ? { throttleUrlTime: true, ...throttle } : throttle },
  });
}
