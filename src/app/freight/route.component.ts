import { Component, input } from '@angular/core';

/** Where cargo comes from and where it goes, on a card. */
@Component({
  selector: 'app-route',
  host: { class: 'kiv-card-content' },
  template: `
    <div>
      <i>始</i><span>{{ from() || '无' }}</span
      ><small>{{ sender() }}</small>
    </div>
    <div>
      <i class="end">终</i><span>{{ to() || '无' }}</span
      ><small>{{ receiver() }}</small>
    </div>
  `,
  styles: `
    div {
      display: flex;
      align-items: center;
      gap: 8px;
    }
    i {
      flex: none;
      padding: 0 0.3125rem;
      border-radius: 50%;
      background: var(--ion-color-primary);
      color: #fff;
      font-size: 0.75rem;
      font-style: normal;
      line-height: 1.375rem;
    }
    .end {
      background: palevioletred;
    }
    span {
      flex: 1 1 auto;
    }
    /* Where there is little room the place stays whole and the name beside it is cut. */
    small {
      flex: 0 1000000 auto;
      min-width: 30%;
      overflow: hidden;
      color: var(--kiv-muted);
      font-size: inherit;
      text-align: end;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
  `,
})
export class RouteComponent {
  readonly from = input<string>();
  readonly sender = input<string>();
  readonly to = input<string>();
  readonly receiver = input<string>();
}
