import { useEffect, useState } from "react";

const getWindowSize = () => ({ width: window.innerWidth, height: window.innerHeight });

export function useWindowSize() {
  const [size, setSize] = useState(getWindowSize);
  useEffect(() => {
    const update = () => setSize(getWindowSize());
    window.addEventListener("resize", update);
    return () => window.removeEventListener("resize", update);
  }, []);
  return size;
}
