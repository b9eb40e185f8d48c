import styled from "@emotion/styled";
import type { ReactNode, Ref } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { anchorImageSrc } from "#core/contentUrls";
import type { HomepageConfig } from "#state/types/content";
import { PageContainer } from "#ui/layout/PageContainer";
import { cssUrl } from "#ui/styles/cssUrl";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { Body2, H1 } from "#ui/text/Typography";
import { useShipStatus } from "../home/useShipStatus";

interface Props {
  header?: HomepageConfig["header"];
  children: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** Layout of the classic home page: a picture with the title, and the page's sections below. */
export function HomeLayout({ header, children, ref }: Props) {
  const image = anchorImageSrc(header?.image);
  return (
    <PageContainer ref={ref}>
      <Header style={{ backgroundImage: [HEADER_GRADIENT, ...(image ? [cssUrl(image)] : [])].join() }}>
        <H1 color="white" margin="0">
          {header?.text}
        </H1>
        <ShipStatus />
      </Header>
      <Sections>{children}</Sections>
    </PageContainer>
  );
}

/** Time and temperature on the ship. Hidden if the guest is signed out or hasn't boarded yet. */
function ShipStatus() {
  const { formatMessage } = useIntl();
  const { displayWeather, time, celsius, fahrenheit } = useShipStatus();
  if (!displayWeather) return null;
  const temperatureText = [Number.isFinite(fahrenheit) && `${fahrenheit}°F`, Number.isFinite(celsius) && `${celsius}°C`]
    .filter(Boolean)
    .join(" | ");
  return (
    <div style={{ marginLeft: "auto" }}>
      {time && (
        <Body2 color="white" align="right">
          {formatMessage(appMessages.shipTime, { time })}
        </Body2>
      )}
      {temperatureText && (
        <Body2 color="white" align="right">
          {temperatureText}
        </Body2>
      )}
    </div>
  );
}

const HEADER_GRADIENT = "linear-gradient(rgba(0, 30, 50, 0.35), rgba(0, 30, 50, 0.75))";

const { devices, primary } = brandTheme;

const Header = styled.div({
  boxSizing: "border-box",
  display: "flex",
  flexWrap: "wrap",
  alignItems: "flex-end",
  justifyContent: "space-between",
  gap: "0.25rem 1rem",
  minHeight: "100px",
  padding: `1rem ${DEFAULT_SPACER_SIZE}`,
  background: `${primary} center / cover`,
  "&&& > *, &&& p": { textShadow: "0 1px 3px rgba(0, 0, 0, 0.6)" },
  [`@media ${devices.mobileL}`]: { minHeight: "150px" },
  [`@media ${devices.tablet}`]: { minHeight: "200px" },
});

const Sections = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1.5rem",
  padding: "1.5rem 0 2rem",
});
