import { TestBed } from '@angular/core/testing';
import { KivFormGroup } from '@kiv/form/form-group';
import type { RegionPath } from './region-data';
import { KivRegionPicker } from './region-picker';
import { KivRegionFieldComponent } from './region-field.component';

describe('region field', () => {
  const chosen: RegionPath = [
    { value: '33', label: '浙江省' },
    { value: '3301', label: '杭州市' },
    { value: '330106', label: '西湖区' },
  ];

  it('opens at the present region, writes the chosen one and keeps it when the picker is left', async () => {
    const form = new KivFormGroup();
    form.load({ senderStreetCode: '310118001' });
    const choose = vi.fn<KivRegionPicker['choose']>().mockResolvedValueOnce(chosen).mockResolvedValueOnce(undefined);
    TestBed.configureTestingModule({ providers: [{ provide: KivRegionPicker, useValue: { choose } }] });
    vi.useFakeTimers();
    const fixture = TestBed.createComponent(KivRegionFieldComponent);
    fixture.componentRef.setInput('form', form);
    fixture.componentRef.setInput('item', { title: 'Sender', show: true, params: { prefix: 'sender' } });
    const element: HTMLElement = fixture.nativeElement;
    fixture.detectChanges();
    expect(element.textContent).toContain('请选择');

    for (const codes of [[], ['33', '3301', '330106']]) {
      element.querySelector('button')!.click();
      expect(choose).toHaveBeenLastCalledWith(codes);
      await vi.advanceTimersByTimeAsync(1000);
      fixture.detectChanges();
      expect(element.textContent).toContain('浙江省-杭州市-西湖区');
    }
    expect(form.current()).toMatchObject({ senderCountyCode: '330106', senderStreetCode: null });

    fixture.componentRef.setInput('readonly', true);
    fixture.detectChanges();
    expect(element.querySelector('button')).toBeNull();
    vi.useRealTimers();
  });
});
