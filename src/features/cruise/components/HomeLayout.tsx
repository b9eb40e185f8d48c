import styled from "@emotion/styled";
import type { ReactNode, Ref } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { anchorImageSrc } from "#core/contentUrls";
import { FEATURE_STATES } from "#core/states";
import { formatTime } from "#core/time";
import { selectIs24Hour } from "#state/selectors/device";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipTemperatureC, selectShipTemperatureF } from "#state/selectors/fleet";
import { selectShipCode, selectShipDateTime } from "#state/selectors/ship";
import type { HomepageConfig } from "#state/shapes/content";
import { PageContainer } from "#ui/layout/PageContainer";
import { DEFAULT_SPACER_SIZE } from "#ui/layout/spacingMixin";
import { cssUrl } from "#ui/media/cssUrl";
import { Body2, H1 } from "#ui/text/Typography";

interface Props {
  header?: HomepageConfig["header"];
  children: ReactNode;
  ref?: Ref<HTMLDivElement>;
}

/** The classic home page: a picture with the title, and under it what the guest can do. */
export function HomeLayout({ header, children, ref }: Props) {
  const image = anchorImageSrc(header?.image);
  return (
    <PageContainer header footer ref={ref}>
      <Header style={{ backgroundImage: [SHADE, ...(image ? [cssUrl(image)] : [])].join() }}>
        <H1 color="white" margin="0">
          {header?.text}
        </H1>
        <ShipStatus />
      </Header>
      <Areas>{children}</Areas>
    </PageContainer>
  );
}

/** Time and weather where the ship is, for those whom it concerns. */
function ShipStatus() {
  const { formatMessage } = useIntl();
  const shipCode = useSelector(selectShipCode);
  const featureState = useSelector(selectUserFeatureState);
  const now = useSelector(selectShipDateTime);
  const is24Hour = useSelector(selectIs24Hour);
  const fahrenheit = useSelector(selectShipTemperatureF);
  const celsius = useSelector(selectShipTemperatureC);
  const isUnrelated = featureState === FEATURE_STATES.PRE_BOARDING || featureState === FEATURE_STATES.UNAUTHENTICATED;
  if (!shipCode || isUnrelated) return null;
  const degrees = [Number.isFinite(fahrenheit) && `${fahrenheit}°F`, Number.isFinite(celsius) && `${celsius}°C`]
    .filter(Boolean)
    .join(" | ");
  return (
    <div>
      {now && (
        <Body2 color="white" align="right">
          {formatMessage(appMessages.shipTime, { time: formatTime(now, is24Hour) })}
        </Body2>
      )}
      {degrees && (
        <Body2 color="white" align="right">
          {degrees}
        </Body2>
      )}
    </div>
  );
}

const SHADE = "linear-gradient(rgba(0, 30, 50, 0.15), rgba(0, 30, 50, 0.65))";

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

const Areas = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gap: "1.5rem",
  padding: "1.5rem 0 2rem",
});
