/** Shows the messaging app with a message ready to send. Rejects when the phone has nothing that opens the link. */
export type OpenSmsLink = (link: string) => Promise<void>;
