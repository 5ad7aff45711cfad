import { HttpContextToken } from '@angular/common/http';

/** Set for requests whose caller reads the server's envelope and tells of failures itself. */
export const PLAIN_ANSWER = new HttpContextToken(() => false);
