import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { edgeToEdge } from "#ui/layout/safeArea";

/** A page that scrolls between bars whose height depends on the guest's text size. */
export const MessagesPage = (props: ComponentProps<"div">) => <Box data-scrolls {...props} />;

const Box = styled.div({ ...edgeToEdge, position: "relative", height: "100%", overflow: "hidden auto" });
