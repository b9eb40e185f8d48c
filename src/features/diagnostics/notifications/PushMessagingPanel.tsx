/*
 * Connects the device to push messaging while the panel is mounted and manages its topics. On
 * mount the hook adds listeners, asks for permission and then fetches the token; on unmount it
 * removes the listeners. The token is local to the hook, whereas the topics are in the store and
 * change only through dispatched actions.
 */
import { type FormEvent, useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { logFcm } from "#core/loggers";
import type { ListenerHandle } from "#native/bridge";
import { firebasePlugins } from "#native/firebasePlugins";
import { fcmTopicSubscribe, fcmTopicUnsubscribe } from "#state/actions/notifications";
import { selectFcmTopics } from "#state/selectors/app";
import { FormTextField } from "#ui/fields/FormTextField";
import { Body2, H3 } from "#ui/text/Typography";
import { alertOnCopy, CopyToClipboard, CopyToClipboardButton } from "../CopyToClipboard";
import { DebugButton, DebugButtonRow } from "../testHooks/panelParts";

const FORM_ID = "fcmTopicsForm";

/**
 * Returns the device's push token, or `null` until the user allows notifications. Logs the push messages that arrive
 * while the panel is open.
 */
function usePushToken() {
  // Also stays `null` if the plugin is unavailable or a request fails; the panel then shows
  // "unavailable".
  const [token, setToken] = useState<string | null>(null);
  useEffect(() => {
    console.log("Initializing Firebase Messaging");
    const messagingPlugin = firebasePlugins.getFirebasePlugins("messaging");
    if (!messagingPlugin) {
      console.log("Firebase not available, skipping Firebase Messaging");
      // No cleanup is returned, as no listener has been added yet.
      return;
    }
    // Shared by the async function, which fills it, and the cleanup, which empties the phone's
    // side. An entry may be a handle or a promise of one.
    const listenerHandles: (Promise<ListenerHandle> | ListenerHandle)[] = [];
    // A separate function, because an effect can't be async itself: it has to return its cleanup,
    // not a promise.
    const startMessaging = async () => {
      // Added before the first `await`, so both entries are in the array by the time the effect
      // returns. The cleanup finds them even if the panel closes while the permission prompt is
      // open.
      listenerHandles.push(
        messagingPlugin.addListener("notificationReceived", (event) => console.log("Foreground notification:", event)),
        messagingPlugin.addListener("tokenReceived", (event) => console.log("Token refreshed:", event)),
      );
      const { receive } = await messagingPlugin.requestPermissions();
      // A refusal isn't an error: the function ends quietly without asking for a token.
      if (receive !== "granted") return;
      const response = await messagingPlugin.getToken();
      console.log("FCM Token:", response.token);
      setToken(response.token ?? null);
    };
    // Catches a failed request as well as an exception from `addListener`, since an async function
    // turns both into a rejection.
    startMessaging().catch((error) => {
      console.error("Error initializing Firebase Messaging:", error);
      logFcm("Error initializing Firebase Messaging:", error);
    });
    return () => {
      // `Promise.resolve` lets plain handles and promises take the same path. A failed removal is
      // ignored and doesn't stop the others.
      for (const handle of listenerHandles) {
        Promise.resolve(handle)
          .then((listener) => listener?.remove())
          .catch(() => {});
      }
    };
  }, []);
  // Runs on each render, so it logs `null` first and the token once it has arrived.
  logFcm("fcmToken", token);
  return token;
}

/** Shows the device's push token. Testers can also subscribe the device to topics and unsubscribe it. */
export function PushMessagingPanel() {
  const dispatch = useDispatch();
  const topics = useSelector(selectFcmTopics);
  const token = usePushToken();
  // The input shows this state, so the form's `onReset` has to clear it; the browser's own reset
  // wouldn't change it.
  const [newTopic, setNewTopic] = useState("");

  const subscribe = (event: FormEvent) => {
    // Keeps the browser from submitting the form itself, which would reload the page.
    event.preventDefault();
    // Typing " news " subscribes to "NEWS". If only spaces are entered, nothing is dispatched, but
    // the field is still cleared.
    const topic = newTopic.trim().toUpperCase();
    if (topic) dispatch(fcmTopicSubscribe(topic));
    setNewTopic("");
  };
  const unsubscribeFromTopic = (topic: string) => {
    // The topic is the button's own text, so a stray tap is likely; cancelling leaves the
    // subscription as it is.
    if (window.confirm(`Unsubscribe Topic: ${topic}`)) dispatch(fcmTopicUnsubscribe(topic));
  };
  return (
    <>
      <Body2>NOTE: Known Issues</Body2>
      <ul>
        <li>
          <em>Push notifications do not consistently work on simulated devices.</em>
        </li>
        <li>
          <em>
            On iOS messages may not work the first time the token is registered. You may need to run the app, kill it
            and run it again before messages work on iOS.
          </em>
        </li>
      </ul>
      <H3 margin="0">Registration Token</H3>
      <Body2>{token ?? "unavailable"}</Body2>
      {token && (
        <CopyToClipboard component={CopyToClipboardButton} text={token} onCopy={alertOnCopy("Copied to clipboard")} />
      )}
      <H3 margin="0">Subscribed Topics (click/tap to unscubscribe)</H3>
      <ul>
        {topics.map((topic) => (
          <li key={topic}>
            <DebugButton onClick={() => unsubscribeFromTopic(topic)}>{topic}</DebugButton>
          </li>
        ))}
      </ul>
      <form id={FORM_ID} onSubmit={subscribe} onReset={() => setNewTopic("")}>
        <FormTextField
          id="newTopic"
          name="newTopic"
          label="New topic"
          autoCapitalize="characters"
          autoComplete="off"
          value={newTopic}
          onChange={({ target }) => setNewTopic(target.value)}
        />
        <DebugButtonRow>
          <DebugButton type="submit">Add Topic</DebugButton>
          <DebugButton type="reset">Reset</DebugButton>
        </DebugButtonRow>
      </form>
    </>
  );
}
