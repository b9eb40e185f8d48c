import { brandTheme } from "#brand/theme/brandTheme";
import { safeAreaInsets } from "../styles/safeAreaInsets";
import { type AlertProps, BaseAlert, getAlertColors } from "./BaseAlert";

const { lightGray, textColorHeadingGeneral } = brandTheme;
const { left, right } = safeAreaInsets;

/** Simple alert that fills the width of the page. */
export function StyledAlert({ severity = "info", variant = "standard", ...props }: AlertProps) {
  const isInfo = severity === "info";
  return (
    <BaseAlert
      {...props}
      look={{
        ...getAlertColors(severity, variant),
        ...(isInfo && variant === "outlined" && { borderColor: textColorHeadingGeneral }),
        ...(isInfo && variant !== "outlined" && { background: lightGray }),
        padding: `0 calc(1.5rem + ${right}) 0 calc(1.5rem + ${left})`,
        userSelect: "none",
        svg: { color: textColorHeadingGeneral },
      }}
    />
  );
}
