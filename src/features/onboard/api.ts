import { brandAssetFolder } from "#core/brandAssetFolder";
import { logEpic } from "#core/loggers";
import { FLEET_CODE } from "#core/settings";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { appResume, appStart } from "#state/actions/app";
import { fetchAnchorPageAction } from "#state/actions/content";
import { updateActiveShip } from "#state/actions/ship";
import { selectShipCode } from "#state/selectors/ship";
import { labelsActions } from "#state/slices/app";
import type { PageRecord } from "#state/types/content";
import {
  fetchAnchorPageSuccess,
  fetchLabelsAction,
  fetchPreloadAnchorPagesAction,
  fetchPreloadAnchorPagesSuccess,
} from "./actions";

const fetchAnchorPage = createContentEpic({
  name: "fetchAnchorPage",
  triggeringActions: [fetchAnchorPageAction],
  contentPath: ({ payload: { root, id } }, _state, { anchorSearch }) =>
    anchorSearch({ root, type: "pages", query: id && `id:${id}` }),
  waitingIdentifier: fetchAnchorPageAction.type,
  successActionCreator: ({ results: [page] }: { results: PageRecord[] }) => page && fetchAnchorPageSuccess(page),
});

const fetchPreloadAnchorPages = createContentEpic({
  name: "fetchPreloadAnchorPages",
  triggeringActions: [appStart, appResume, updateActiveShip, fetchPreloadAnchorPagesAction],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({
      root: [brandAssetFolder, selectShipCode(state)].filter(Boolean).join(),
      type: "pages",
      query: "data.preload:true",
    }),
  waitingIdentifier: fetchPreloadAnchorPagesAction.type,
  successActionCreator: ({ results }: { results: PageRecord[] }) => fetchPreloadAnchorPagesSuccess(results),
});

/** Loads the brand's own labels. If that fails, the app keeps using its built-in messages. */
const fetchLabels = createApiEpic({
  name: "fetchLabels",
  triggeringActions: [appResume, appStart, fetchLabelsAction],
  type: "getAemContentJson",
  apiPath: `/content/dam/${FLEET_CODE.toLowerCase()}/vexlo/label.json`,
  apiOptions: { noParams: true, noToken: true },
  successActionCreator: (labels: Record<string, string>) => labelsActions.fetchLabelsSuccess(labels),
  failureActionCreator: (error) => {
    logEpic("Failed to fetch AEM labels, using fallback:", error);
    return [];
  },
});

export const calls = [fetchAnchorPage, fetchPreloadAnchorPages, fetchLabels];
