type ParameterNameIn<Text extends string> = Text extends `${infer Name}${"/" | "?" | "&" | "," | "."}${string}`
  ? ParameterNameIn<Name>
  : Text;
type PathParameterNames<Path extends string> = Path extends `${string}:${infer Rest}`
  ? ParameterNameIn<Rest> | PathParameterNames<Rest>
  : never;
type Value = string | number | boolean | null | undefined;

/** Puts values in the places of a path (":bookingNumber"), each encoded so that it stays one value. */
export function fillPath<const Path extends string>(
  path: Path,
  values: Record<PathParameterNames<Path>, Value>,
): string {
  return path.replace(/:([a-z]\w*)/gi, (_place, name: PathParameterNames<Path>) => {
    const value = String(values[name] ?? "");
    // The browser would read these two as steps to another folder, encoded or not.
    return value === "." || value === ".." ? "" : encodeURIComponent(value);
  });
}
