import type { ReactNode } from "react";
import { Link } from "../text/Typography";
import { ActionLink } from "./ActionLink";

interface Props {
  onPress: () => void;
  children: ReactNode;
}

/** Opens something from within the label of a checkbox, which stays as it is. */
export const CheckboxLabelLink = ({ onPress, children }: Props) => (
  <Link
    component={ActionLink}
    role="button"
    callback={(event) => {
      event.stopPropagation();
      onPress();
    }}
  >
    {children}
  </Link>
);
