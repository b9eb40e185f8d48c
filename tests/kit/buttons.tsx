import { useState } from "react";
import { ActionLink } from "#ui/buttons/ActionLink";
import { Button } from "#ui/buttons/Button";
import { ButtonGroup } from "#ui/buttons/ButtonGroup";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { BUTTON_KINDS } from "#ui/buttons/buttonKinds";
import { QuantitySelector } from "#ui/buttons/QuantitySelector";
import { RoundButton } from "#ui/buttons/RoundButton";
import { ViewMoreIndicator } from "#ui/buttons/ViewMoreIndicator";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { Body1 } from "#ui/text/Typography";
import { InteractiveTooltip } from "#ui/tooltips/InteractiveTooltip";
import { Tooltip } from "#ui/tooltips/Tooltip";
import { ComponentExample, noop } from "./ComponentExample";

export function Buttons() {
  const [seats, setSeats] = useState(2);
  return (
    <>
      <ComponentExample of="buttons/Button">
        {Object.values(BUTTON_KINDS).map((kind) => (
          <div key={kind} style={{ marginBottom: 12, background: kind === "login" ? "#003a59" : undefined }}>
            <Button kind={kind} type="button">
              {kind === "day_select" ? 12 : kind.replaceAll("_", " ").toLowerCase()}
            </Button>{" "}
            <Button kind={kind} type="button" disabled>
              {kind === "day_select" ? 13 : "disabled"}
            </Button>
          </div>
        ))}
      </ComponentExample>
      <ComponentExample of="buttons/ButtonLink">
        <ButtonLink kind="SECONDARY_CTA" to="/spa">
          To the spa
        </ButtonLink>
      </ComponentExample>
      <ComponentExample of="buttons/QuantitySelector">
        <QuantitySelector
          label="Guests"
          value={seats}
          maxSeats={6}
          onIncrement={() => setSeats(seats + 1)}
          onDecrement={() => setSeats(seats - 1)}
        />
      </ComponentExample>
      <ComponentExample of="buttons/ButtonGroup">
        <ButtonGroup>
          <Button kind="PRIMARY_CTA">One</Button>
          <Button kind="TERTIARY_CTA">Two</Button>
        </ButtonGroup>
      </ComponentExample>
      <ComponentExample of="buttons/RoundButton, buttons/ActionLink, buttons/ViewMoreIndicator">
        <RoundButton aria-label="Close">
          <CloseIcon />
        </RoundButton>{" "}
        <ActionLink callback={noop}>Log out</ActionLink>
        <ViewMoreIndicator label="View more" onClick={noop} />
      </ComponentExample>
      <ComponentExample of="tooltips/Tooltip, tooltips/InteractiveTooltip">
        <Tooltip title="Bring your card">
          <Button kind="text">With a tip</Button>
        </Tooltip>
        <Body1>
          Why we ask{" "}
          <InteractiveTooltip title="The port wants to know who comes ashore, and when." aria-label="Why we ask">
            <AboutIcon />
          </InteractiveTooltip>
        </Body1>
      </ComponentExample>
    </>
  );
}
