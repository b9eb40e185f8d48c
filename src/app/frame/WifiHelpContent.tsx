import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { Link } from "react-router";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { selectWifiModalOpen } from "#state/selectors/modals";
import { wifiModalActions } from "#state/slices/modals";
import { BottomSheetModal } from "#ui/overlays/BottomSheetModal";
import { Body1, H1, H4 } from "#ui/text/Typography";
import { useAppDispatch } from "../store/useAppDispatch";

const CONNECTION_METHODS = [
  {
    title: appMessages.wifiModalConnectToShipWiFi,
    steps: [appMessages.wifiModalTurnOnAirplaneShipWiFi, appMessages.wifiModalTurnOnYourDeviceShipWiFi],
  },
  {
    title: appMessages.wifiModalConnectToWiFiAtAPort,
    steps: [appMessages.wifiModalTurnOffAirplaneWiFiAtAPort, appMessages.wifiModalTurnOnYourDeviceWiFiAtAPort],
  },
  {
    title: appMessages.wifiModalUseCellularData,
    steps: [appMessages.wifiModalTurnOffAirplaneCellularData, appMessages.wifiModalRoamingChargesCellularData],
  },
];

/** Dialog that explains how to connect to the internet, on the ship and ashore. */
export function WifiHelpContent() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isOpen = !!useSelector(selectWifiModalOpen);
  const close = () => dispatch(wifiModalActions.setModalState(false));
  const learnHowLink = (
    <Link key="learnHow" to="/content/offline/guide/connectWiFi" onClick={close} style={{ color: brandTheme.primary }}>
      {formatMessage(appMessages.wifiModalLearnHowShipWiFi)}
    </Link>
  );
  return (
    <BottomSheetModal
      isOpen={isOpen}
      closeHandler={close}
      onRequestClose={close}
      contentLabel={formatMessage(appMessages.wifiModalHeader)}
    >
      <Help>
        <H1>{formatMessage(appMessages.wifiModalHeader)}</H1>
        <Body1>{formatMessage(appMessages.wifiModalDescription)}</Body1>
        {CONNECTION_METHODS.map(({ title, steps }) => (
          <section key={title.id}>
            <H4 component="h2">{formatMessage(title)}</H4>
            <ul>
              {steps.map((step) => (
                <Body1 key={step.id} component="li">
                  <FormattedMessage {...step} values={{ learnHow: learnHowLink }} />
                </Body1>
              ))}
            </ul>
          </section>
        ))}
      </Help>
    </BottomSheetModal>
  );
}

const Help = styled.div({
  paddingBottom: "1rem",
  "& h2": { margin: "1.5rem 0 0.5rem", color: brandTheme.primary },
  "& ul": { margin: 0, paddingLeft: "1.25rem", color: brandTheme.darkGray },
  "& li": { marginBottom: "0.5rem" },
});
