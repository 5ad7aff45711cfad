/*
 * Declares the fields by which drivers can be searched, as plain form rows without a required one.
 * The page is typed with GetDriversInput, the same input that the driver list sends with its
 * request.
 */
import { Component } from '@angular/core';
import type { GetDriversInput } from '@api/transport/driver-records';
import { phone, text } from '@kiv/form/rows';
import { KivQueryFrameComponent } from '@kiv/query/query-frame.component';
import { KivQueryPageBase } from '@kiv/query/query-page-base';

@Component({
  selector: 'app-driver-query',
  imports: [KivQueryFrameComponent],
  template: `<kiv-query-frame [page]="this" />`,
})
export class DriverQueryPage extends KivQueryPageBase<GetDriversInput> {
  readonly rows = [
    text('DriverName'),
    text('AlphabetCode'),
    phone('MobilePhone'),
    phone('Telephone'),
    text('CredentialNumber'),
  ];
}
