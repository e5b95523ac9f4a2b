// Moved there; for those who still look here.
export { useIpBasedRegion } from '@/core/ipRegion';
