import type { ApiEpicDescriptor, Trigger } from "./ApiEpicDescriptor";
import { createApiEpic } from "./createApiEpic";
import type { AppEpic } from "./EpicDependencies";

type ContentEpicDescriptor<T extends Trigger, Reply> = Omit<ApiEpicDescriptor<T, Reply>, "apiPath" | "type"> & {
  /** As a rule what `anchorSearch` gives. */
  contentPath: ApiEpicDescriptor<T, Reply>["apiPath"];
};

/** A search in the content service: each is sent once in two minutes unless the action has `force`. */
export function createContentEpic<const T extends Trigger, Reply>({
  contentPath,
  options,
  ...descriptor
}: ContentEpicDescriptor<T, Reply>): AppEpic {
  return createApiEpic({
    ...descriptor,
    apiPath: contentPath,
    type: "getContentJson",
    options: { ...options, throttle: { throttleUrlTime: true, ...options?.throttle } },
  });
}
