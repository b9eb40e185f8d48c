import { appMessages } from "#brand/messages/appMessages";
import { NETWORK_STATES } from "#core/states";
import { createApiEpic } from "#net/createApiEpic";
import { createContentEpic } from "#net/createContentEpic";
import { fillPath } from "#net/fillPath";
import { jsonHeaders } from "#net/headers";
import { openErrorToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { bountivaModalActions } from "#state/slices/modals";
import type { PackageGuestStatus } from "#state/types/account";
import { bountivaActions, bvzStatusActions } from "./reducers";
import { selectPackageEligibleNotPurchased } from "./selectors";

const { getBvzStatus, purchaseBvz } = bvzStatusActions;

const canUsePackageApi = (_action: unknown, state: RootState) =>
  !!selectPrincipal(state) &&
  !!state.ship.code &&
  selectNetworkState(state) === NETWORK_STATES.SHIP &&
  !!selectFeatureFlags(state).BVZ_ONBOARD;

/** Loads the package status of each guest on the booking: whether they already have the package, or can buy it. */
const getBvzStatusEpic = createApiEpic({
  name: "getBvzStatus",
  triggeringActions: [getBvzStatus],
  apiPath: (_action, state) => fillPath("/guest/v1.0.0/bvz/status/:fidelioId", { fidelioId: selectPrincipal(state) }),
  options: { filter: canUsePackageApi },
  successActionCreator: (guests: PackageGuestStatus[]) => bvzStatusActions.getBvzStatusSuccess(guests),
  failureActionCreator: () => bvzStatusActions.getBvzStatusError(),
});

/** Buys the package for all guests who don't have it yet. The price is charged to the onboard account. */
const purchaseBvzEpic = createApiEpic({
  name: "purchaseBvz",
  triggeringActions: [purchaseBvz],
  type: "postJson",
  apiPath: (_action, state) => fillPath("/guest/v1.0.0/bvz/purchase/:fidelioId", { fidelioId: selectPrincipal(state) }),
  apiOptions: (_action, state) => ({
    headers: jsonHeaders,
    body: selectPackageEligibleNotPurchased(state).map(({ fidelioId }) => fidelioId),
  }),
  options: { filter: canUsePackageApi },
  successActionCreator: () => [
    bountivaModalActions.setBuyNowModalState(false),
    bountivaModalActions.setConfirmationModalState(true),
  ],
  failureActionCreator: () => openErrorToastMessage(appMessages.tryAgainLater.defaultMessage),
});

/** Loads the package's description and price. The filter disables this call, because no brand sells the package yet. */
const fetchBountivaEpic = createContentEpic({
  name: "fetchBountiva",
  triggeringActions: [bountivaActions.fetchBountiva],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "bountiva", orderby: "data.active DESC" }),
  options: { filter: () => false, throttle: { time: 0 } },
  successActionCreator: ({ results }: { results: Parameters<typeof bountivaActions.setBountiva>[0] }) =>
    bountivaActions.setBountiva(results),
});

export const calls = [getBvzStatusEpic, purchaseBvzEpic, fetchBountivaEpic];
