import type { ApiEpicDescriptor, EpicTrigger } from "./ApiEpicDescriptor";
import { createApiEpic } from "./createApiEpic";
import type { AppEpic } from "./EpicDependencies";

type ContentEpicDescriptor<T extends EpicTrigger, Reply> = Omit<ApiEpicDescriptor<T, Reply>, "apiPath" | "type"> & {
  /** As a rule what `anchorSearch` gives. */
  contentPath: ApiEpicDescriptor<T, Reply>["apiPath"];
};

/**
 * An entry that its editors have left empty mustn't cost the guest the others. A search that finds nothing may come
 * without its list; a file is a list itself.
 */
function removeResultsWithoutData<Reply>(reply: Reply): Reply {
  if (Array.isArray(reply)) return reply;
  const { results = [] } = reply as { results?: { data?: unknown }[] };
  return { ...reply, results: results.filter(({ data }) => data) };
}

/** A search in the content service: each is sent once in two minutes unless the action has `force`. */
export function createContentEpic<const T extends EpicTrigger, Reply>({
  contentPath,
  options,
  successActionCreator,
  ...descriptor
}: ContentEpicDescriptor<T, Reply>): AppEpic {
  return createApiEpic({
    ...descriptor,
    successActionCreator: (reply: Reply, ...context) =>
      successActionCreator?.(removeResultsWithoutData(reply), ...context),
    apiPath: contentPath,
    type: "getContentJson",
    options: { ...options, throttle: { throttleUrlTime: true, ...options?.throttle } },
  });
}
