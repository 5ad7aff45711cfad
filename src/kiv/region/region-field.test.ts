/*
 * Taps the region row twice, with the modal and the loading service replaced by stubs. The first
 * dismissal brings a region and the second brings no data, so one test covers both writing a
 * choice and keeping it.
 */
import { TestBed } from '@angular/core/testing';
import { KivFormGroup } from '@kiv/form/form-group';
import { KivLoadingService } from '@kiv/messages/loading';
import { KitModals } from '@platform/kit';
import type { RegionPath } from './region-data';
import { KivRegionFieldComponent } from './region-field.component';

describe('region field', () => {
  const chosen: RegionPath = [
    { value: '33', label: '浙江省' },
    { value: '3301', label: '杭州市' },
    { value: '330106', label: '西湖区' },
  ];

  it('opens at the present region, writes the chosen one and keeps it when the picker is left', async () => {
    const form = new KivFormGroup();
    // A street without a province code: the row counts as empty, yet there is a street for the
    // first choice to clear.
    form.load({ senderStreetCode: '310118001' });
    const onWillDismiss = vi.fn().mockResolvedValueOnce({ data: chosen }).mockResolvedValueOnce({});
    const create = vi.fn(async (_picker: object) => ({ present: async () => undefined, onWillDismiss }));
    // An empty province list and an empty module are enough, because `create` is a stub too and
    // never renders a picker.
    TestBed.configureTestingModule({
      providers: [
        { provide: KitModals, useValue: { create } },
        { provide: KivLoadingService, useValue: { reading: async () => ({ result: [[], {}] }) } },
      ],
    });
    vi.useFakeTimers();
    const fixture = TestBed.createComponent(KivRegionFieldComponent);
    fixture.componentRef.setInput('form', form);
    fixture.componentRef.setInput('item', { title: 'Sender', params: 'sender' });
    const element: HTMLElement = fixture.nativeElement;
    fixture.detectChanges();
    expect(element.textContent).toContain('请选择');

    // The first pass opens with no codes. The second must open with those the first has written,
    // and its dismissal without data must leave the text alone.
    for (const codes of [[], ['33', '3301', '330106']]) {
      element.querySelector('button')!.click();
      await vi.advanceTimersByTimeAsync(1000);
      expect(create.mock.lastCall![0]).toMatchObject({ componentProps: { codes } });
      fixture.detectChanges();
      expect(element.textContent).toContain('浙江省-杭州市-西湖区');
    }
    // The county went from none to 330106, so the street is written as null.
    expect(form.current()).toMatchObject({ senderCountyCode: '330106', senderStreetCode: null });

    fixture.componentRef.setInput('readonly', true);
    fixture.detectChanges();
    expect(element.querySelector('button')).toBeNull();
    vi.useRealTimers();
  });
});
