import type { ReactNode } from "react";
import { Link } from "../text/Typography";
import { ActionLink } from "./ActionLink";

interface Props {
  onPress: () => void;
  children: ReactNode;
}

/** Link inside a checkbox label. Tapping the link doesn't toggle the checkbox. */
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
