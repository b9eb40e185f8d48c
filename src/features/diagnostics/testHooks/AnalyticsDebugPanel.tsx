/*
 * Lets a tester send a sample analytics event, raise errors in different layers of the app and
 * crash the native app. Events go through the native Firebase plugin if it is available and
 * through the web SDK otherwise. The error buttons dispatch actions, whereas the crash buttons
 * call the plugin directly and appear only if Crashlytics is available. The web SDK's
 * configuration is loaded once after mounting and shown as a tree.
 */
import { SDK_VERSION } from "@firebase/app";
import { useEffect, useState } from "react";
import { useDispatch } from "react-redux";
import { callWebAnalytics } from "#analytics/callWebAnalytics";
import { redactCredentials } from "#core/redactCredentials";
import { firebasePlugins } from "#native/firebasePlugins";
import { testActions, UI_ERROR_LOCATIONS, type UiErrorLocation } from "#ui/errors/testErrors";
import { Divider } from "#ui/layout/boxes";
import { H3 } from "#ui/text/Typography";
import { RecordTree } from "../RecordTree";
import { DebugButton, DebugButtonRow } from "./panelParts";

const { FIREBASE_PLUGINS } = firebasePlugins;

/**
 * The two paths use different event names and parameter keys, so a received event shows which path
 * sent it.
 */
function logTestEvent() {
  if (firebasePlugins.isAvailable(FIREBASE_PLUGINS.ANALYTICS)) {
    return firebasePlugins.logEvent("test_hook_event", { type: "test_type", item_id: "test_id" });
  }
  return callWebAnalytics((sdk, analytics) =>
    sdk.logEvent(analytics, "FB-Web test_hook_event_web", { type: "test_type", id: "testId" }),
  );
}

async function forceCrash() {
  // Awaited so that the message is logged before the crash; if logging fails, the crash is not
  // triggered.
  await firebasePlugins.logMessage("Sending test crash!");
  await firebasePlugins.crash({ message: "Forced crash from TestHooks" });
}

/** Buttons that send test events and errors to the analytics and error-reporting services. */
export function AnalyticsDebugPanel() {
  const dispatch = useDispatch();
  const [config, setConfig] = useState({});
  useEffect(() => {
    // The options go through redactCredentials before they enter the state, so the tree shows only
    // the redacted copy. Until the callback runs, the tree shows an empty object.
    void callWebAnalytics((_sdk, analytics) => setConfig(redactCredentials(analytics.app.options)));
  }, []);
  return (
    <>
      <H3 margin="0">Firebase Web SDK {SDK_VERSION}</H3>
      <RecordTree name="config" value={config} />
      <DebugButton onClick={logTestEvent}>LOG ANALYTICS TEST EVENT</DebugButton>
      <H3 margin="0">Exception Triggers</H3>
      <DebugButtonRow>
        {(Object.keys(UI_ERROR_LOCATIONS) as UiErrorLocation[]).map((location) => (
          <DebugButton key={location} onClick={() => dispatch(testActions.createUiError(location))}>
            {location}
          </DebugButton>
        ))}
        <DebugButton onClick={() => dispatch(testActions.createReducerError())}>REDUCER</DebugButton>
        <DebugButton onClick={() => dispatch(testActions.createEpicError())}>EPIC</DebugButton>
      </DebugButtonRow>
      {firebasePlugins.isAvailable(FIREBASE_PLUGINS.CRASHLYTICS) && (
        <>
          <Divider />
          <DebugButtonRow>
            <DebugButton onClick={() => firebasePlugins.logError("testError")}>LOG FIREBASE TEST ERROR</DebugButton>
            <DebugButton onClick={forceCrash}>FORCE CRASH</DebugButton>
          </DebugButtonRow>
        </>
      )}
    </>
  );
}
