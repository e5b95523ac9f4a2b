/**
 * Android draws markers in the order in which they came, whatever their `zIndex`: each one that belongs above a newcomer
 * has to come again. Gives the function by which a marker joins; that gives the one by which it leaves.
 */
export function makeMarkerOrder() {
  const markers = new Set<{ zIndex: number; comeAgain: () => void }>();
  return (zIndex: number, comeAgain: () => void) => {
    for (const marker of markers) if (marker.zIndex > zIndex) marker.comeAgain();
    const own = { zIndex, comeAgain };
    markers.add(own);
    return () => void markers.delete(own);
  };
}
