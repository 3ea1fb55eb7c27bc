/** The name must stay inside its folder. */
export const checkFileName = (name: string): string => {
  if (/[/\\\0]/.test(name) || ['', '.', '..'].includes(name)) throw new Error('Not a plain file name');
  return name;
};

const tries = 3;

/** Runs an upload until the server accepts it; the last failure is the caller's. */
export const untilAccepted = async (send: () => Promise<{ status: number }>, left = tries): Promise<void> => {
  try {
    const { status } = await send();
    if (status < 200 || status > 299) throw new Error(`The upload was answered with ${status}`);
  } catch (error) {
    if (left <= 1) throw error;
    await untilAccepted(send, left - 1);
  }
};
