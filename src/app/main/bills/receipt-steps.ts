/** How far the receipts have come on their way back to the sender: each has a field and a text "Receipt…". */
export const receiptSteps = ['IsTakenBackFromReceiver', 'IsSentOff', 'IsTakenOver', 'IsDeliveredToSender'];
