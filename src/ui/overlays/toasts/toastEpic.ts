import { ignoreElements, tap } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { logoutComplete } from "#state/actions/account";
import {
  openErrorToastMessage,
  openInfoToastMessage,
  openSuccessToastMessage,
  openWarnToastMessage,
} from "#state/actions/toasts";
import { selectFeatureFlags } from "#state/selectors/app";
import { FOOTER_HIDDEN_ROUTES } from "../../navigation/footerHiddenRoutes";
import { showToast } from "./showToast";
import { toast } from "./toast";
import { toastList } from "./toastList";

const toastKinds = [
  { creator: openErrorToastMessage, color: "error", showPlain: toast.error },
  { creator: openInfoToastMessage, color: "info", showPlain: toast.info },
  { creator: openSuccessToastMessage, color: "success", showPlain: toast.success },
  { creator: openWarnToastMessage, color: "warning", showPlain: toast.warn },
] as const;
type ToastAction = ReturnType<typeof openErrorToastMessage>;

/** Shows a toast for each toast action. Undo and the other options work only if the daily planner is enabled. */
export const toastEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    tap((action) => {
      // The next guest must not be able to undo the previous guest's actions.
      if (logoutComplete.match(action)) toastList.closeAll();
      const kind = toastKinds.find(({ creator }) => creator.type === action.type);
      if (!kind) return;
      const { message, args } = action as ToastAction;
      if (!selectFeatureFlags(state$.value).DAILY_PLANNER) return kind.showPlain(message);
      const pathname = state$.value.router.location?.pathname ?? "";
      const isExcludedrouteMatch = FOOTER_HIDDEN_ROUTES.includes(pathname);
      showToast(message, { variant: "standard", isExcludedrouteMatch, ...args, color: kind.color });
    }),
    ignoreElements(),
  );
