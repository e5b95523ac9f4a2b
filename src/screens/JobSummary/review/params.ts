/** For a job that is still being written: its advisor is asked once it is there. */
export type RequestReviewParams = { setReviewerId: (accountId: string) => void; reviewerId?: string };

/** For a saved job */
export type EditRequestReviewParams = { jobId: string; reviewerId?: string };
