import type { HarvestBatch } from '@/farm/storage/data';

export type BatchParams = { batch: HarvestBatch };
