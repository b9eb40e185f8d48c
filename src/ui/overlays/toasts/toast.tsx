import type { ReactNode } from "react";
import { CheckmarkIcon } from "../../icons/CheckmarkIcon";
import { IconWrapper } from "../../icons/IconWrapper";
import { InfoSolidIcon } from "../../icons/InfoSolidIcon";
import { Body2 } from "../../text/Typography";
import { toastList } from "./toastList";

const size = { width: "32px", height: "32px", padding: "6px" };

const icons = {
  success: <IconWrapper {...size} background="secondary" color="toast" IconComponent={<CheckmarkIcon />} />,
  error: <IconWrapper {...size} background="error" color="white" IconComponent={<CheckmarkIcon />} />,
  info: <IconWrapper {...size} background="gray" color="primary" IconComponent={<InfoSolidIcon />} />,
  warn: <IconWrapper {...size} color="primary" IconComponent={<InfoSolidIcon />} />,
};

const createShowToast = (type: keyof typeof icons) => (message: ReactNode) =>
  toastList.add({
    content: (
      <div className="toast_body" role="alert">
        {icons[type]}
        <Body2 component="div" margin="0 2rem 0 0">
          {message}
        </Body2>
      </div>
    ),
    className: `toast_common toast_${type}`,
    progressClassName: type === "error" ? "toast_error_progress" : "toast_progress",
    autoClose: 2000,
    canBeClosed: true,
  });

/** Functions that show a short message with an icon for its type. Each returns the toast's id. */
export const toast = {
  success: createShowToast("success"),
  error: createShowToast("error"),
  warn: createShowToast("warn"),
  info: createShowToast("info"),
};
