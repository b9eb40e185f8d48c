import { filter, map, mergeMap } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { WAITING_FOR } from "#core/waitingFor";
import { createApiEpic } from "#net/createApiEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { mobileJsonHeaders } from "#net/headers";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { selectPrincipal } from "#state/selectors/account";
import { selectCrewHasStatus } from "#state/selectors/crew";
import { selectContactsWithInitials } from "../selectors";
import * as actions from "./actions";
import { chatCalls } from "./api";
import { loadingEpics } from "./loadingEpics";
import { sendingEpics } from "./sendingEpics";

/** Registers the guest for chat when the server responds that the guest is unknown. */
const registerChatUserEpic = createApiEpic({
  name: "registerChatUserEpic",
  triggeringActions: [actions.getContactsFailure],
  type: "postJson",
  apiPath: "/chat/v1.0.0/register",
  apiOptions: (_action, state) => ({
    headers: mobileJsonHeaders,
    body: JSON.stringify({ fidelioId: selectPrincipal(state) }),
  }),
  options: {
    filter: ({ error }, state) =>
      (error as ApiError).status === 404 && !selectCrewHasStatus(state) && !!selectPrincipal(state),
  },
  waitingIdentifier: WAITING_FOR.REGISTER_CHAT_USER,
  successActionCreator: () => actions.chatRegisterSuccess(),
});

const FAILURE_MESSAGES = [
  { failure: actions.createConversationFailure, message: appMessages.createConversationError },
  { failure: actions.addContactFailure, message: appMessages.addContactError },
  { failure: actions.blockContactFailure, message: appMessages.blockContactError },
  { failure: actions.unblockContactFailure, message: appMessages.unblockContactError },
  { failure: actions.sendMessageFailure, message: appMessages.sendMessageError },
  { failure: actions.searchUsersFailure, message: appMessages.searchUsersError },
];

const chatErrorToastEpic: AppEpic = (action$, state$, { getIntl }) =>
  action$.pipe(
    // Don't show a toast if a search finds no one, because the page already says so.
    filter(
      (action) => !(actions.searchUsersFailure.match(action) && (action.error as ApiError | undefined)?.status === 404),
    ),
    mergeMap((action) => {
      const { message } = FAILURE_MESSAGES.find(({ failure }) => failure.match(action)) ?? {};
      return message ? [openErrorToastMessage(getIntl(state$.value).formatMessage(message))] : [];
    }),
  );

const addContactSuccessToastEpic: AppEpic = (action$, state$, { getIntl }) =>
  action$.pipe(
    filter(actions.addContactSuccess.match),
    map(({ newContactId }) => {
      const contact = selectContactsWithInitials(state$.value).find(({ fidelioId }) => fidelioId === newContactId);
      if (!contact) return actions.addContactFailure({ message: "Failed to find new contact name" });
      const { formatMessage } = getIntl(state$.value);
      return openSuccessToastMessage(formatMessage(appMessages.addContactSuccess, { name: contact.fullName }));
    }),
  );

export const chatEpics: readonly AppEpic[] = [
  ...chatCalls,
  ...loadingEpics,
  ...sendingEpics,
  registerChatUserEpic,
  chatErrorToastEpic,
  addContactSuccessToastEpic,
];
