import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { EnumItem } from '@api/common/results';
import { CreateOrUpdateBillDto } from '@api/waybills/bill-edit-records';
import { KivEnum } from '@kiv/enum/enum';
import { KivDynamicForm } from '@kiv/form/dynamic-form';
import { optionsOf } from '@kiv/form/elements';
import { mergeUserConfiguration } from '@platform/framework/user-configuration';
import { chargeTotal } from '../bill-calculation';
import { followFees, type ChargedBill } from './payment';

type Charges = Record<string, number | null>;

describe('payment of a bill', () => {
  beforeAll(() => mergeUserConfiguration({ localization: { values: { Nuv: {} } } }));

  const cases: [string, object, number, number | undefined, Charges][] = [
    [
      'opening writes nothing; locked charges are not sent',
      { paymentMode: 2, charge1: 20, charge2: 170, charge12: 9 },
      180,
      undefined,
      { charge2: 170, charge12: 9 },
    ],
    [
      'another mode takes the fee total',
      { paymentMode: 1, charge1: 170, charge12: 9 },
      180,
      3,
      { charge3: 180, charge12: null },
    ],
    ['without fees the charges move', { charge1: 1.1, charge12: 2.2 }, 0, 2, { charge2: 3.3, charge12: null }],
    [
      'the present mode, confirmed, leaves a corrected charge',
      { paymentMode: 1, charge1: 170 },
      180,
      1,
      { charge1: 170 },
    ],
    ['several modes leave the charges to the user', { paymentMode: 1, charge1: 170 }, 180, 0, { charge1: 170 }],
  ];
  const open = (bill: object, feeAmount: number) => {
    TestBed.configureTestingModule({ providers: [provideHttpClient(), KivDynamicForm] });
    const form = TestBed.inject<KivDynamicForm<CreateOrUpdateBillDto>>(KivDynamicForm);
    form.form.load({ ...bill, feeAmount, receivableAmount: chargeTotal(bill) });
    const charges = [1, 2, 3].map((n) => ({ title: 'BillCharge' + n, field: 'charge' + n, type: 'number' as const }));
    form.items.set([{ title: 'PaymentMode', field: 'paymentMode', type: 'select' }, ...charges]);
    followFees(form, 'MultiPaymentMode');
    return form;
  };
  it.each(cases)('%s', (_name, bill, feeAmount, mode, expected) => {
    const form = open(bill, feeAmount);
    if (mode !== undefined) form.patchValue({ paymentMode: mode });
    const fields = ['charge1', 'charge2', 'charge3', 'charge12'] as const;
    expect(
      Object.fromEntries(fields.filter((field) => field in form.value).map((field) => [field, form.value[field]])),
    ).toEqual(expected);
  });

  const [one, other, several] = [{ paymentMode: 1 }, { paymentMode: 2 }, { paymentMode: 0 }];
  const shared = { ...several, charge1: 100, charge2: 50 };
  it.each<[string, object, number, object[], object]>([
    ['shares of the same sum', shared, 217, [{ charge1: 120 }, { charge2: 30 }], { charge1: 120, charge2: 30 }],
    ['a cleared charge', { ...one, charge1: 217 }, 217, [{ charge1: null }], { charge1: null }],
    ['a charge with many digits', { ...one, charge1: 217 }, 217, [{ charge1: 12.345 }], { charge1: 12.345 }],
    ['stored shares, moved and back', shared, 217, [other, several], { charge1: 100, charge2: 50 }],
    [
      'a charge without fees, moved and back',
      { ...one, charge1: 100 },
      0,
      [{ charge1: 150 }, other, one],
      { charge1: 150 },
    ],
    [
      'a stored charge without fees, through a slip in a fee',
      { ...one, charge1: 100 },
      0,
      [{ feeAmount: 5 }, { feeAmount: 0 }],
      { charge1: 100 },
    ],
    [
      'a charge that was agreed on, through a slip in a fee',
      { ...one, charge1: 217 },
      217,
      [{ charge1: 200 }, { feeAmount: 2170 }, { feeAmount: 217 }],
      { charge1: 200 },
    ],
    [
      'the fee total of another payer, through a slip in a fee',
      { ...one, charge1: 200 },
      217,
      [other, { feeAmount: 2170 }, { feeAmount: 217 }],
      { charge1: null, charge2: 217 },
    ],
    [
      'a charge that was agreed on, through a slip in who pays',
      { ...one, charge1: 217 },
      217,
      [{ charge1: 190 }, other, one],
      { charge1: 190, charge2: undefined },
    ],
    [
      'shares that were corrected, through a slip in who pays',
      { ...several, charge1: 100, charge2: 117 },
      217,
      [{ charge1: 157 }, { charge2: 60 }, { paymentMode: 3 }, several],
      { charge1: 157, charge2: 60, charge3: undefined },
    ],
    [
      'new shares through the same slip, also where they come to another sum',
      one,
      217,
      [several, { charge1: 150 }, { charge2: 50 }, other, several],
      { charge1: 150, charge2: 50 },
    ],
    [
      'shares through the same slip, also when a fee was corrected meanwhile',
      { ...several, charge1: 100, charge2: 110 },
      210,
      [{ charge1: 150 }, { charge2: 60 }, { paymentMode: 3 }, { feeAmount: 230 }, several],
      { charge1: 150, charge2: 60 },
    ],
    [
      'an amount that somebody else was to pay alone, when it is to be shared',
      { ...several, charge1: 100, charge2: 117 },
      217,
      [other, { charge2: 180 }, several],
      { charge1: null, charge2: 180 },
    ],
    [
      'a share that was typed for who was to pay alone, through the same slip',
      one,
      100,
      [{ charge1: 60 }, several, other, several],
      { charge1: 60 },
    ],
    ['shares of a new bill, put together', one, 0, [several, { charge1: 10 }, { charge2: 20 }, one], { charge1: 30 }],
  ])('keeps %s', (_name, bill, feeAmount, entries, expected) => {
    const form = open(bill, feeAmount);
    for (const entry of entries) form.form.enter(entry);
    expect(form.values).toMatchObject(expected);
  });

  // What holds after any few entries, whatever the form remembers.
  it.each<[string, object, number]>([
    ['new', one, 0],
    ['new, and nobody is named', several, 0],
    ['stored', { id: 1, ...one, charge1: 100 }, 100],
    ['stored with another amount', { id: 1, ...one, charge1: 90 }, 100],
    ['shared', { id: 1, ...several, charge1: 70, charge2: 30 }, 100],
  ])('charges only what was entered or follows from that: a bill that is %s', (_name, bill, fees) => {
    interface State {
      payer: number;
      fees: number;
      charges: number[];
    }
    const play = (entries: readonly Charges[]): State[] => {
      TestBed.resetTestingModule();
      const form = open(bill, fees);
      return [{}, ...entries].map((entry) => {
        form.form.enter(entry);
        const { paymentMode, feeAmount, charge1, charge2 } = form.values;
        return { payer: paymentMode!, fees: feeAmount!, charges: [charge1 || 0, charge2 || 0] };
      });
    };
    /** The charges that are right after the last entry. */
    const right = (entries: readonly Charges[], states: readonly State[]): number[][] => {
      const [before, { payer, fees }] = states.slice(-2);
      const [[field, value]] = Object.entries(entries.at(-1)!);
      if (field.startsWith('charge'))
        return [before.charges.map((charge, n) => (field === `charge${n + 1}` ? value || 0 : charge))];
      const isTyped = (entry: Charges): boolean => 'charge1' in entry || 'charge2' in entry;
      // What somebody has entered or stored beside the same payer is back with him.
      const decided = states
        .slice(0, -1)
        .filter(
          (state, index) =>
            state.payer === payer &&
            (payer ? state.fees === fees : state.charges.some(Boolean)) &&
            (index ? entries.slice(0, index).some(isTyped) : 'id' in bill),
        );
      const whole = states.some((state) => state.fees) ? fees : before.charges[0] + before.charges[1];
      return [
        payer ? [1, 2].map((n) => (n === payer ? whole : 0)) : before.charges,
        ...decided.map(({ charges }) => charges),
      ];
    };
    const all: Charges[] = [
      several,
      one,
      other,
      { feeAmount: 100 },
      { feeAmount: 80 },
      { charge1: 60 },
      { charge1: null },
      { charge2: 40 },
    ];
    const faults: string[] = [];
    let shorter: Charges[][] = [[]];
    for (let length = 0; length < 4; length++)
      shorter = shorter.flatMap((entries) => {
        const { payer, fees, charges } = play(entries).at(-1)!;
        // Nobody enters what is there, or types into a locked amount.
        const present: Charges = {
          paymentMode: payer,
          feeAmount: fees,
          charge1: charges[0] || null,
          charge2: charges[1] || null,
        };
        const possible = all.filter((entry) =>
          Object.entries(entry).every(
            ([field, value]) => value !== present[field] && (!payer || field !== `charge${3 - payer}`),
          ),
        );
        return possible.map((entry) => {
          const longer = [...entries, entry];
          const states = play(longer);
          const { charges } = states.at(-1)!;
          if (!right(longer, states).some((one) => one.join() === charges.join()))
            faults.push(JSON.stringify(longer) + ': ' + charges + ' not ' + right(longer, states).join(' | '));
          return longer;
        });
      });
    expect(faults).toEqual([]);
  });

  it.each([
    [3, [0, 1, 2, 3]],
    [1, [0, 1, 2]],
  ])('offers one whose name was retired only where it is stored: %i', (paymentMode, offered) => {
    const modes = [1, 2, 3].map((value) => new EnumItem({ value, name: 'BillCharge' + value }));
    const enums = vi.spyOn(KivEnum, 'getEnumItems');
    enums.mockImplementation((_source, _withFirst, withHidden) => (withHidden ? modes : modes.slice(0, 2)));
    const [row] = open({ paymentMode }, 0).elements();
    enums.mockRestore();
    expect(optionsOf(row).map(({ value }) => value)).toEqual(offered);
  });

  it('moves a stored charge that is taken to another payer, also when the own one was emptied before', () => {
    const form = open({ ...one, charge1: 100 }, 0);
    for (const entry of [{ charge1: null }, other]) form.form.enter(entry);
    form.renew({ ...one, charge1: 200, receivableAmount: 200 } as ChargedBill);
    form.decide(false);
    expect(form.values).toMatchObject({ paymentMode: 2, charge1: null, charge2: 200 });
  });

  it.each<[string, object, object[], Charges, object, number?]>([
    ['one that a colleague has corrected', { ...one, charge1: 90 }, [other], { charge1: 95 }, { charge1: 95 }, 100],
    [
      'one that was entered, when he has corrected it, too',
      { ...one, charge1: 90 },
      [several, { charge1: 60 }],
      { charge1: 95 },
      { charge1: 60 },
    ],
  ])('charges after a slip in who pays %s', (_name, bill, entries, theirs, expected, feeAmount = 0) => {
    const form = open({ id: 1, ...bill }, feeAmount);
    for (const entry of entries) form.form.enter(entry);
    const record = { id: 1, ...bill, ...theirs };
    form.renew({ ...record, feeAmount, receivableAmount: theirs['charge1'] } as ChargedBill);
    form.form.enter(one);
    expect(form.values).toMatchObject(expected);
  });

  it('leaves what was taken in place of own shares, whoever pays afterwards', () => {
    const bill = { id: 1, ...several, charge1: 70, charge2: 30 };
    const form = open(bill, 100);
    form.form.enter({ charge1: 60 });
    form.renew({ id: 1, ...other, charge2: 70, feeAmount: 100, receivableAmount: 70 } as ChargedBill);
    form.decide(false);
    form.form.enter(several);
    expect([form.values.charge1 || 0, form.values.charge2]).toEqual([0, 70]);
  });

  it('keeps shares through a slip in who pays that was sent and refused', () => {
    const bill = { ...several, charge1: 100, charge2: 110 };
    const form = open(bill, 210);
    for (const entry of [{ charge1: 150 }, { charge2: 60 }, { paymentMode: 3 }]) form.form.enter(entry);
    form.renew({ ...bill, feeAmount: 210, receivableAmount: 210 } as ChargedBill);
    form.form.enter(several);
    expect(form.values).toMatchObject({ charge1: 150, charge2: 60 });
  });

  it('asks nothing when a charge was emptied in a save without an answer', () => {
    const form = open({ ...one, charge1: 100 }, 0);
    form.form.enter({ charge1: null });
    form.form.markSent(true);
    form.form.enter({ charge1: 50 });
    form.renew({ ...one, charge1: 0, receivableAmount: 0 } as ChargedBill);
    expect([form.form.conflicts(), form.values.charge1]).toEqual([[], 50]);
  });
});
