/** Something that the services have sent to a customer: a text message or an e-mail. */
export type Message = { to: string; text: string; link?: string };
