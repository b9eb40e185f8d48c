/*
 * Shows the network and feature state above a list of accordions, one for each debug panel in a
 * static table. Which accordions are open is not kept in component state but in the `panel` query
 * parameter, so a reload or a copied URL brings back the same view. A toggle computes the next
 * list of IDs and writes it to the URL, and the changed parameter then flows back in through
 * `useQueryParams`. Feature flags decide which entries of the table are listed.
 */
import type { ComponentType } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { FeatureFlagKey } from "#core/featureFlags/featureFlagKeys";
import { selectFeatureFlags, selectNetworkState } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useQueryParams } from "#ui/hooks/useQueryParams";
import { Divider, PaddedSection } from "#ui/layout/boxes";
import { PageContainer } from "#ui/layout/PageContainer";
import { Accordion } from "#ui/lists/Accordion";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { LabelValue } from "#ui/text/LabelValue";
import { DevicePanels } from "../device/DevicePanels";
import { FeatureFlagsPanel } from "../featureFlags/FeatureFlagsPanel";
import { NotificationsDebugPanel } from "../notifications/NotificationsDebugPanel";
import { PushMessagingPanel } from "../notifications/PushMessagingPanel";
import { AnalyticsDebugPanel } from "./AnalyticsDebugPanel";
import { AnchorPagesGuidedFeaturesPanel } from "./AnchorPagesGuidedFeaturesPanel";
import { DebugLoggerPanel } from "./DebugLoggerPanel";
import { NetworkDebugPanel } from "./NetworkDebugPanel";
import { PanelContent } from "./panelParts";
import { RoutesDebugPanel } from "./RoutesDebugPanel";
import { SurveyDebugPanel } from "./SurveyDebugPanel";

/**
 * The order here is the order on the page. Each `id` serves as React key, accordion ID and entry
 * in the `panel` parameter, so it must be unique and must not contain a comma. Renaming one breaks
 * saved URLs. An entry with `featureFlagOn` is listed only while that flag is on.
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

/** Page with debug tools for testers. The URL lists the open panels, e.g. `?panel=network,device`. */
export function TestHooksPage() {
  const { formatMessage } = useIntl();
  usePageTitle("Test Hooks");
  const flags = useSelector(selectFeatureFlags);
  const [{ panel: openPanels = "", ...otherParams }, setParams] = useQueryParams();
  // Splitting an empty string gives one empty entry, which the filter removes. Thus "" gives no
  // IDs, and "network,,device" gives `network` and `device`.
  const openPanelIds = openPanels.split(",").filter(Boolean);
  const togglePanel = (id: string) => {
    // Closing removes the ID and opening appends it. With `network,device` open, toggling
    // `network` leaves `device`. IDs in the URL that match no listed panel are kept.
    const nextOpenPanelIds = openPanelIds.includes(id)
      ? openPanelIds.filter((other) => other !== id)
      : [...openPanelIds, id];
    // Other query parameters are passed on unchanged. When the last panel closes, the spread of
    // `false` adds nothing, so `panel` disappears instead of staying empty. `replace` avoids a
    // history entry for each toggle, so going back leaves the page at once.
    setParams(
      { ...otherParams, ...(nextOpenPanelIds.length > 0 && { panel: nextOpenPanelIds.join() }) },
      { replace: true, state: { ignoreScrollToTop: true } },
    );
  };
  // The `useSelector` calls inside the JSX are hooks too, so they must not move into a condition
  // or into the panel loop.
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
              expanded={openPanelIds.includes(id)}
              onChange={() => togglePanel(id)}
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
