/*
 * Sends one MailMessage as the body of a post that declares no result.
 */
import { Injectable } from '@angular/core';
import { body, post, service } from '@api/core/service';
import { MailMessage } from './email-records';

@Injectable({ providedIn: 'root' })
export class EmailServiceProxy extends service('Email', {
  sendEmail: post((input: MailMessage) => body(input)),
}) {}
