/** Fields and parameters begin small: "SenderName" is the title of the field "senderName". */
export const lowerFirst = (name: string): string => name.charAt(0).toLowerCase() + name.slice(1);

export const upperFirst = (name: string): string => name.charAt(0).toUpperCase() + name.slice(1);
