const longest = 100;

/** The text of a notification: as much of the message as fits. */
export const generateTitle = (message?: string): string => {
  if (!message) return 'No body';
  return message.length > longest ? `${message.slice(0, longest)}...` : message;
};
