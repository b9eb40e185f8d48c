import { createContentEpic } from "#net/createContentEpic";
import { loginSuccess } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { selectNextBooking } from "#state/selectors/bookings";
import type { ContentResults } from "#state/shapes/content";
import { prebookingNotificationsActions } from "./reducers";

const { refreshPrebookingNotifications, refreshPrebookingNotificationsFailure, refreshPrebookingNotificationsSuccess } =
  prebookingNotificationsActions;

/** What the editors have phones say at certain times of a voyage. */
const fetchBookingNotifications = createContentEpic({
  name: "fetchBookingNotifications",
  triggeringActions: [appResume, appStart, loginSuccess, refreshPrebookingNotifications],
  contentPath: (_action, _state, { anchorSearch }) =>
    anchorSearch({ type: "notifications", query: "data.active:true" }),
  options: { delayWhen: (_action, state) => !!selectNextBooking(state) },
  successActionCreator: ({ results }: ContentResults) => refreshPrebookingNotificationsSuccess(results),
  failureActionCreator: refreshPrebookingNotificationsFailure,
});

export const calls = [fetchBookingNotifications];
