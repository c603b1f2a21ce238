/** Whether a status tells of the server's own trouble, which grants nothing and refuses nothing. */
export const isServerAtFault = (status: number) =>
  status >= 500 || status === 408 || status === 429;
