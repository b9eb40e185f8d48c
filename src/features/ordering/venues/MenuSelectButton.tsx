import styled from "@emotion/styled";
import { Button } from "#ui/buttons/Button";
import { CheckBadge } from "#ui/lists/CheckBadge";

interface Props {
  name: string;
  active: boolean;
  onClick: () => void;
}

/** Toggle button that selects an add-on. */
export const MenuSelectButton = ({ name, active, onClick }: Props) => (
  <BadgeContainer>
    <SelectableButton
      kind="selectable"
      type="button"
      normalCase
      active={active}
      aria-pressed={active}
      onClick={onClick}
    >
      {name}
    </SelectableButton>
    {active && <CheckBadge />}
  </BadgeContainer>
);

const BadgeContainer = styled.div({ position: "relative", paddingBottom: "0.5rem" });

const SelectableButton = styled(Button)({ "&&": { padding: "0 1rem", fontSize: "1rem" } });
