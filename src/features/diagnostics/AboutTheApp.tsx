import { DateTime } from "luxon";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { deviceDetect } from "#core/deviceDetect";
import { settings } from "#core/settings";
import { isNativePlatform } from "#native/bridge";
import { incrementEnableDebug, toggleDebugWidget } from "#state/actions/screen";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipDateTime, selectShipName } from "#state/selectors/ship";
import { Button } from "#ui/buttons/Button";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { PrivacyPolicyLink } from "#ui/content/PrivacyPolicyLink";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { AppStoreBadge } from "#ui/images/AppStoreBadge";
import { Spacer } from "#ui/layout/boxes";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LabelValue } from "#ui/text/LabelValue";
import { PageHeading } from "#ui/text/PageHeading";
import { formatDateTime } from "./formatDateTime";
import { useAppVersion } from "./useAppVersion";

interface Row {
  id: string;
  label: MessageDescriptor;
  value: string | null;
  onClick?: () => void;
}

/** Page that shows the app's version. Tapping the version five times reveals a button that toggles the debug widget. */
export function AboutTheApp() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const canToggleDebug = useSelector((state: RootState) => state.debug.canToggleWidget);
  const { isIOS, isAndroid } = deviceDetect();
  const version = useAppVersion();
  const network = useSelector(selectNetworkState);
  const featureState = useSelector(selectUserFeatureState);
  const shipDateTime = useSelector(selectShipDateTime);
  const shipName = useSelector(selectShipName);
  usePageTitle(formatMessage(appMessages.about));

  const unavailable = formatMessage(appMessages.unavailable);
  const versionRow: Row = {
    id: "version",
    label: appMessages.version,
    value: version,
    onClick: () => dispatch(incrementEnableDebug()),
  };
  const rows: Row[] = settings.ENABLE_TEST_HOOKS
    ? [
        { id: "ship", label: appMessages.ship, value: shipName ?? unavailable },
        versionRow,
        { id: "browserTime", label: appMessages.browserTime, value: formatDateTime(DateTime.now()) },
        { id: "serverTime", label: appMessages.serverTime, value: formatDateTime(shipDateTime) || unavailable },
        { id: "network", label: appMessages.network, value: network },
        { id: "featureState", label: appMessages.featureState, value: featureState ?? unavailable },
      ]
    : [versionRow];
  return (
    <PageContainer>
      <PageColumn>
        <PageHeading left margin={false} title={formatMessage(appMessages.aboutTheApp)} />
        <div>
          {rows.map(({ id, label, value, onClick }) => (
            <LabelValue key={id} id={id} label={formatMessage(label)} value={value} onClick={onClick} />
          ))}
        </div>
        <div>
          <PrivacyPolicyLink />
        </div>
        {canToggleDebug && (
          <Button kind="remove" onClick={() => dispatch(toggleDebugWidget())}>
            Toggle Debug Widget
          </Button>
        )}
        {settings.ENABLE_TEST_HOOKS && (
          <ButtonLink kind="PRIMARY_CTA" to="/testhooks">
            Go To Test Hooks
          </ButtonLink>
        )}
        {(isIOS || isAndroid) && !isNativePlatform() && (
          <Spacer top="1rem">
            <AppStoreBadge />
          </Spacer>
        )}
      </PageColumn>
    </PageContainer>
  );
}
