type ParameterNameIn<Text extends string> = Text extends `${infer Name}${"/" | "?" | "&" | "," | "."}${string}`
  ? ParameterNameIn<Name>
  : Text;
type PathParameterNames<Path extends string> = Path extends `${string}:${infer Rest}`
  ? ParameterNameIn<Rest> | PathParameterNames<Rest>
  : never;
type Value = string | number | boolean | null | undefined;

/**
 * Replaces a path's parameters, e.g. ":bookingNumber", with values. Percent-encodes each value so that it stays a
 * single segment.
 */
export function fillPath<const Path extends string>(
  path: Path,
  values: Record<PathParameterNames<Path>, Value>,
): string {
  return path.replace(/:([a-z]\w*)/gi, (_place, name: PathParameterNames<Path>) => {
    const value = String(values[name] ?? "");
    // Browsers resolve "." and ".." as relative path segments, even if they are encoded.
    return value === "." || value === ".." ? "" : encodeURIComponent(value);
  });
}
