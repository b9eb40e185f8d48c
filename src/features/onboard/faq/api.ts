import { createContentEpic } from "#net/createContentEpic";
import { updateActiveShip } from "#state/actions/ship";
import { type FaqRecord, faqActions } from "./reducers";

export const refreshFAQs = createContentEpic({
  name: "refreshFAQs",
  triggeringActions: [faqActions.fetchFaq, updateActiveShip],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "faq", orderby: "order" }),
  waitingIdentifier: faqActions.fetchFaq.type,
  successActionCreator: ({ results }: { results: FaqRecord[] }) => faqActions.fetchFaqSuccess(results),
});
