import styled from "@emotion/styled";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { Temperature } from "#ui/text/Temperature";
import { Body2, ScreenReaderOnly } from "#ui/text/Typography";

interface Props {
  celsius?: number;
  fahrenheit?: number;
  time?: string;
  displayWeather: boolean;
}

/** Row with the time and the temperature on the ship. */
export function ShipTimeWeatherRow({ celsius, fahrenheit, time, displayWeather }: Props) {
  return (
    <Row>
      {displayWeather && time && (
        <Body2 color="white" bold>
          <FormattedMessage {...appMessages.shipTime} values={{ time }} />
        </Body2>
      )}
      {Number.isFinite(celsius) && Number.isFinite(fahrenheit) && (
        <>
          <ScreenReaderOnly component="span">
            local weather {celsius}° Celsius {fahrenheit}° Fahrenheit
          </ScreenReaderOnly>
          <Body2 color="white" aria-hidden>
            <Temperature celsius={celsius as number} fahrenheit={fahrenheit as number} swapFC />
          </Body2>
        </>
      )}
    </Row>
  );
}

const Row = styled.div({ display: "flex", justifyContent: "space-between", gap: "1rem" });
