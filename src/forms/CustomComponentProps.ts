import type { ComponentType } from "react";

/** For each member of a union by itself, which `Omit` would melt into one. */
type DistributiveOmit<Props, Names extends PropertyKey> = Props extends unknown ? Omit<Props, Names> : never;

/** Names the component that draws a field, and takes the props that the field doesn't give it. */
export type CustomComponentProps<Props, Given extends PropertyKey> = {
  component: ComponentType<Props>;
} & DistributiveOmit<Props, Given | "component">;
