import { brandAssetFolder } from "#core/brandAssetFolder";
import { createContentEpic } from "#net/createContentEpic";
import { loginSuccess } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { updateActiveShip } from "#state/actions/ship";
import { selectShipCode } from "#state/selectors/ship";
import type { ContentRecord } from "#state/types/content";
import {
  cruiseLoungesActions,
  type LoungeLocationsRecord,
  type LoungeRecord,
  loungesActions,
  shipsForLoungeActions,
} from "./reducers";

const { fetchLoungesAction, fetchLoungesActionSuccess } = loungesActions;
const { populateLoungesAction, updateLoungesAction } = cruiseLoungesActions;
const { populateShipsForLoungeAction, updateShipsForLoungeAction } = shipsForLoungeActions;

const fetchLounges = createContentEpic({
  name: "fetchLounges",
  triggeringActions: [appResume, appStart, fetchLoungesAction, loginSuccess],
  contentPath: (action, _state, { anchorSearch }) =>
    anchorSearch({ type: "lounges", query: "id" in action && action.id ? `id:${action.id}` : "" }),
  waitingIdentifier: fetchLoungesAction.type,
  successActionCreator: ({ results }: { results: LoungeRecord[] }) => fetchLoungesActionSuccess(results),
});

/** Loads the locations of the lounges on the guest's ship. */
const refreshLounges = createContentEpic({
  name: "refreshLounges",
  triggeringActions: [updateLoungesAction, updateActiveShip],
  contentPath: (_action, state, { anchorSearch }) =>
    anchorSearch({ type: "location", query: `name:${selectShipCode(state)}` }),
  options: {
    delayWhen: (_action, state) => !!selectShipCode(state),
    // The store only contains the data of the last ship. If the guest's ship soon changes back, load its data again.
    throttle: { lastPathOnly: true },
  },
  waitingIdentifier: updateLoungesAction.type,
  successActionCreator: ({ results }: { results: LoungeLocationsRecord[] }) => populateLoungesAction(results[0]),
});

/** Loads the ships that have a lounge. */
const shipsForLoungeEpic = createContentEpic({
  name: "shipsForLoungeEpic",
  triggeringActions: [updateShipsForLoungeAction],
  contentPath: ({ payload }, _state, { anchorSearch }) =>
    anchorSearch({ type: "location", query: `(references(content/${brandAssetFolder}/lounges/${payload}))` }),
  successActionCreator: ({ results }: { results?: ContentRecord[] }, _state, { payload }) =>
    populateShipsForLoungeAction({ lounge: payload, data: results }),
});

export const calls = [fetchLounges, refreshLounges, shipsForLoungeEpic];
