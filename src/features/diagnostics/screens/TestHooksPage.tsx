/*
 * Builds the test page from a table of panels, each shown in an accordion. A panel tied to a
 * feature flag is listed only while that flag is on. Which accordions are open is not React state:
 * it is read from the panel query parameter on each render, and a toggle writes a new parameter
 * value. A reload or a shared address therefore opens the same panels.
 */
import type { ComponentType } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { FeatureFlagKey } from "#core/featureFlagKeys";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useQueryParams } from "#ui/hooks/useQueryParams";
import { Divider, PaddedSection } from "#ui/layout/boxes";
import { PageContainer } from "#ui/layout/PageContainer";
import { Accordion } from "#ui/lists/Accordion";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { LabelValue } from "#ui/text/LabelValue";
import { PanelContent } from "../components/panelParts";
import { AnalyticsDebugPanel } from "../panels/AnalyticsDebugPanel";
import { AnchorPagesGuidedFeaturesPanel } from "../panels/AnchorPagesGuidedFeaturesPanel";
import { DebugLoggerPanel } from "../panels/DebugLoggerPanel";
import { DevicePanels } from "../panels/DevicePanels";
import { FeatureFlagsPanel } from "../panels/FeatureFlagsPanel";
import { NetworkDebugPanel } from "../panels/NetworkDebugPanel";
import { NotificationsDebugPanel } from "../panels/NotificationsDebugPanel";
import { PushMessagingPanel } from "../panels/PushMessagingPanel";
import { RoutesDebugPanel } from "../panels/RoutesDebugPanel";
import { SurveyDebugPanel } from "../panels/SurveyDebugPanel";

/**
 * The order here is the order on the page. Each id serves as React key, accordion id and entry in
 * the address, so it must be unique and free of commas, and renaming one breaks saved addresses.
 * To tie a panel to a flag, set featureFlagOn; without it the panel is listed unconditionally.
 */
const DEBUG_PANELS: readonly { id: string; label: string; Panel: ComponentType; featureFlagOn?: FeatureFlagKey }[] = [
  { id: "network", label: "Network", Panel: NetworkDebugPanel },
  { id: "device", label: "Device", Panel: DevicePanels },
  { id: "featureFlags", label: "Feature Flags", Panel: FeatureFlagsPanel },
  {
    id: "firebaseCloudMessaging",
    label: "Firebase Cloud Messaging (FCM)",
    Panel: PushMessagingPanel,
    featureFlagOn: "FCM_PUSH_NOTIFICATION",
  },
  { id: "debugLogger", label: "Debug Logger", Panel: DebugLoggerPanel },
  { id: "analytics", label: "Analytics", Panel: AnalyticsDebugPanel },
  {
    id: "anchorPagesGuidedFeatures",
    label: "Anchor Pages & Guided Features",
    Panel: AnchorPagesGuidedFeaturesPanel,
  },
  { id: "medallia", label: "Medallia", Panel: SurveyDebugPanel, featureFlagOn: "MEDALLIA_SHOREX_SURVEY" },
  { id: "notifications", label: "Notifications", Panel: NotificationsDebugPanel },
  { id: "routes", label: "Routes", Panel: RoutesDebugPanel },
];

/** Everything by which a tester tries the app. The address names the panels that are open. */
export function TestHooksPage() {
  const { formatMessage } = useIntl();
  usePageTitle("Test Hooks");
  const flags = useSelector(selectFeatureFlags);
  // Taking panel out of the other parameters lets a toggle keep those unchanged and drop panel
  // altogether.
  const [{ panel: openPanels = "", ...otherParams }, setParams] = useQueryParams();
  // Splitting an empty string gives one empty entry, which the filter removes so that no panel
  // counts as open.
  const open = openPanels.split(",").filter(Boolean);
  const toggle = (id: string) => {
    // Closing removes the id and opening appends it: with "network,device" open, toggling network
    // leaves "device", and toggling routes after that gives "device,routes".
    const panels = open.includes(id) ? open.filter((other) => other !== id) : [...open, id];
    // When the last panel closes, the parameter is left out instead of staying empty. The replace
    // option is meant to keep toggles from piling up in the browser history, and the state asks
    // for the scroll position to be left alone.
    setParams(
      { ...otherParams, ...(panels.length > 0 && { panel: panels.join() }) },
      { replace: true, state: { ignoreScrollToTop: true } },
    );
  };
  return (
    <PageContainer>
      <PaddedSection>
        <HiddenPageHeading>Test Hooks</HiddenPageHeading>
        <LabelValue label={formatMessage(appMessages.network)} value={useSelector(selectNetworkState)} />
        <LabelValue label={formatMessage(appMessages.featureState)} value={useSelector(selectUserFeatureState)} />
        <br />
        {DEBUG_PANELS.filter(({ featureFlagOn }) => !featureFlagOn || flags[featureFlagOn]).map(
          ({ id, label, Panel }) => (
            <Accordion
              key={id}
              id={id}
              dark
              headingLevel={2}
              summary={label}
              expanded={open.includes(id)}
              onChange={() => toggle(id)}
              details={
                <>
                  <Divider />
                  <PanelContent>
                    <Panel />
                  </PanelContent>
                </>
              }
            />
          ),
        )}
      </PaddedSection>
    </PageContainer>
  );
}
