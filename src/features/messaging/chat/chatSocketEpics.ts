import type { Action } from "@reduxjs/toolkit";
import { ofType } from "redux-observable";
import {
  concat,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  ignoreElements,
  map,
  mergeMap,
  Observable,
  of,
  skip,
  switchMap,
  tap,
  timer,
} from "rxjs";
import { ACTION_TYPES } from "#core/actionTypes";
import { settings } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic } from "#net/EpicDependencies";
import { loginSuccess } from "#state/actions/account";
import { type ChatSocketMessage, chatWebsocketMessageReceived, startGetAllConversations } from "#state/actions/chat";
import { refreshShip, updateActiveShip } from "#state/actions/ship";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { createFlatAction } from "#state/createFlatAction";
import { selectPrincipal } from "#state/selectors/account";
import { selectCrewHasStatus } from "#state/selectors/crew";

interface SocketCloseDetails {
  webSocket: WebSocket;
  error?: unknown;
  code?: number;
  reason?: string;
  wasClean?: boolean;
}
const chatWebSocketClosed = createFlatAction(ACTION_TYPES.CHAT_WEBSOCKET_CLOSED, (end: SocketCloseDetails) => end);
const reopenChatWebSocket = createFlatAction(ACTION_TYPES.CHAT_REOPEN_WEBSOCKET);
const sendChatWebSocketMessage = createFlatAction(ACTION_TYPES.START_SEND_CHAT_WEBSOCKET, (message: unknown) => ({
  message,
}));

/**
 * The app's single connection to the ship's chat server. The server uses it to announce new messages. The messages
 * themselves are loaded and sent with API requests.
 */
let socket: WebSocket | undefined;
/** The next reconnect waits `backOffFactor - 1` seconds. Each failure doubles the factor, and a message resets it. */
let backOffFactor = 1;
/**
 * Whether the server has closed the socket since the last message. The first time is normal and doesn't add a delay.
 */
let hasServerClosedSocket = false;

const closeSocket = (ended: WebSocket | undefined) => {
  ended?.close();
  if (socket === ended) socket = undefined;
};

/** Opens the socket and identifies the guest. Emits an action for each message and when the socket closes. */
const openSocket = (fidelioid: string, isReopened: boolean) =>
  new Observable<Action>((subscriber) => {
    const webSocket = new WebSocket(`${settings.SOCKET_BASE}/socket/websocket`);
    socket = webSocket;
    let hasFailed = false;
    const reportSocketError = (error: unknown) => {
      if (hasFailed) return;
      hasFailed = true;
      backOffFactor *= 2;
      // `onclose` follows and dispatches this action again. That only restarts the timer for the next connection.
      subscriber.next(chatWebSocketClosed({ error, webSocket }));
    };

    webSocket.onopen = () => {
      webSocket.send(JSON.stringify({ cookie: settings.SOCKET_COOKIE, fidelioid }));
      // No notifications arrived while the socket was closed, so reload the conversations.
      if (isReopened) subscriber.next(startGetAllConversations());
    };
    webSocket.onmessage = ({ data }) => {
      // An abandoned socket may still deliver messages, even after another guest has signed in. Ignore them.
      if (hasFailed || socket !== webSocket) return;
      try {
        const frame: ChatSocketMessage = JSON.parse(data);
        backOffFactor = 1;
        hasServerClosedSocket = false;
        subscriber.next(chatWebsocketMessageReceived(frame));
      } catch (error) {
        reportSocketError(error);
      }
    };
    webSocket.onerror = reportSocketError;
    webSocket.onclose = ({ code, reason, wasClean }) => {
      // Only count sockets that the server has closed. This event also fires after the app itself has closed the socket
      // because of an error or a sign-out.
      if (socket === webSocket) {
        if (hasServerClosedSocket) backOffFactor *= 2;
        hasServerClosedSocket = true;
      }
      subscriber.next(chatWebSocketClosed({ code, reason, wasClean, webSocket }));
      subscriber.complete();
    };
  });

const chatWebSocketEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    ofType(loginSuccess.type, refreshShip.type, updateActiveShip.type, reopenChatWebSocket.type),
    mergeMap((action) => {
      const principal = selectPrincipal(state$.value);
      const shouldConnect = !!principal && !selectCrewHasStatus(state$.value) && !!settings.SOCKET_BASE;
      return shouldConnect && !socket ? openSocket(principal, reopenChatWebSocket.match(action)) : EMPTY;
    }),
  );

const reopenChatWebSocketEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(chatWebSocketClosed.match),
    tap(({ webSocket }) => closeSocket(webSocket)),
    // Proxies close idle sockets, and each reconnect doubles the delay. Cap it at a minute, or messages could arrive
    // hours late.
    switchMap(() => timer(TIME_CONSTANTS.ONE_SECOND_MS * (Math.min(backOffFactor, 64) - 1))),
    map(() => reopenChatWebSocket()),
  );

/**
 * Closes the socket when the guest signs out, and when the ship gives the guest a new id. In the second case,
 * `reopenChatWebSocketEpic` opens a new socket with that id.
 */
const closeChatWebSocketEpic: AppEpic = (_action$, state$) =>
  state$.pipe(
    map(selectPrincipal),
    distinctUntilChanged(),
    skip(1),
    tap(() => closeSocket(socket)),
    ignoreElements(),
  );

/**
 * Sends a message over the socket, or drops it if the socket isn't open. Nothing dispatches the triggering action,
 * because guests' chat messages are sent as API requests.
 */
const sendChatWebSocketEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(sendChatWebSocketMessage.match),
    mergeMap(({ message }) =>
      concat(
        of(startWaitingFor("CHAT_WEBSOCKET")),
        defer(() => {
          if (socket?.readyState === WebSocket.OPEN) socket.send(JSON.stringify(message));
          return of(doneWaitingFor("CHAT_WEBSOCKET"));
        }),
      ),
    ),
  );

export const epics = [chatWebSocketEpic, reopenChatWebSocketEpic, closeChatWebSocketEpic, sendChatWebSocketEpic];
