import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { H5 } from "../text/Typography";

/** Page section for one of the guest's choices, e.g. the date of a reservation. */
export const ChoiceSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section>
    <Heading component="h2">{title}</Heading>
    {children}
  </section>
);

/** Heading that starts with a capital letter, even if the message doesn't. */
const Heading = styled(H5)({ "&&&": { margin: "0 0 0.5rem", "&::first-letter": { textTransform: "uppercase" } } });
