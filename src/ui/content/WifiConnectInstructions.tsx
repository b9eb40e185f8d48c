import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import wifiConnect from "#brand/images/wifiConnect.svg?no-inline";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { selectShipName } from "#state/selectors/ship";
import { CarouselCard } from "../cards/CarouselCard";
import { usePageTitle } from "../hooks/usePageTitle";
import { Body2 } from "../text/Typography";

/** Instructions for joining the ship's Wi-Fi, shown in place of pages that need the ship's network. */
export function WifiConnectInstructions() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.wifiInstructions));
  // The ship's Wi-Fi is named after the last word of the ship's name.
  const lastWordOfShipName = useSelector(selectShipName)?.trim().split(" ").at(-1) ?? "";
  const shipName = toTitleCase(lastWordOfShipName) || "WiFi";
  const renderBold = (text: ReactNode) => <b key="bold">{text}</b>;
  const steps = [
    formatMessage(appMessages.wifiConnectionStep1),
    formatMessage(appMessages.wifiConnectionStep2, {
      wifiName: renderBold(formatMessage(appMessages.wifiName, { shipName })),
    }),
    formatMessage(appMessages.wifiConnectionStep3a, {
      wifiConnectionStep3b: renderBold(formatMessage(appMessages.wifiConnectionStep3b)),
    }),
  ];
  return (
    <Card data-component-id="wifi-connect-instructions">
      <img src={wifiConnect} alt="connect to wifi" />
      <Content>
        <Body2 component="h1">
          {formatMessage(appMessages.wifiConnectionHeaderA, {
            wifiConnectionHeaderB: renderBold(formatMessage(appMessages.wifiConnectionHeaderB)),
          })}
        </Body2>
        <Body2 component="ol">
          {steps.map((step, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the order of the steps never changes
            <li key={index}>{step}</li>
          ))}
        </Body2>
      </Content>
    </Card>
  );
}

const Card = styled(CarouselCard)({
  width: "calc(100% - 3rem)",
  maxWidth: "37rem",
  height: "auto",
  margin: "1.5rem auto 2rem",
  "& > img": { display: "block", width: "100%", aspectRatio: "32 / 15", objectFit: "cover" },
});

const Content = styled.section({
  display: "grid",
  gap: "1rem",
  padding: "1.25rem 1.5rem 1.5rem",
  "& ol": { display: "grid", gap: "0.75rem", paddingLeft: "1.5em" },
});
