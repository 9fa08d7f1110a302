import { useRef, useState } from 'react';
import { isEveryFieldValid, type ValidityMap } from '@/data/forms/validation';

type FieldChecks<Values> = { [Field in keyof Values]?: (value: Values[Field], values: Values) => boolean };

export interface FormOptions<Values extends object> {
  /** What the fields hold at first. */
  initialValues: Values;
  /** When a field is valid; in the order in which the focus looks for one that isn't. */
  checks: FieldChecks<Values>;
  /** Milder checks, for fields that may still be blank when they are left. */
  checksOnBlur?: FieldChecks<Values>;
}

/** Why a field's error may show: it was left, the form was to be sent, or the server refused the value. */
type ValidationTrigger = 'left' | 'sent' | 'refused';

/** What a field needs of its form; a text field takes it as it is. */
interface FormField<Value> {
  value: Value;
  isValid: boolean;
  onChange(value: Value): void;
  onBlur: () => void;
  ref: (input: { focus: () => void } | null) => void;
}

/**
 * A section that several forms have takes a `Form` with at least its fields. "out", and methods in place of function
 * members, let a form with more fields pass for one.
 */
export interface Form<out Values extends object> {
  values: Values;
  /** What the fields hold by now, also for who was given the form before the last change. */
  getValues(): Values;
  isValid: boolean;
  getFieldProps<Name extends keyof Values & string>(name: Name): FormField<Values[Name]>;
  /** The same for a field that offers a choice. */
  getSelectProps<Name extends keyof Values & string>(
    name: Name,
  ): { selected: Values[Name]; isValid: boolean; onChange(value: Values[Name]): void };
  /** The same for a switch. */
  getSwitchProps<Name extends keyof Values & string>(
    name: Name,
  ): { isChecked: Values[Name]; onChange(value: Values[Name]): void };
  /** Takes new values; their fields count as valid until they are judged again. */
  setValues(changes: Partial<Values>): void;
  /** Judges every field before the form is sent. The first invalid one takes the focus. */
  validate(): boolean;
  /** Marks a value that only the server could judge. */
  markInvalid(name: keyof Values & string): void;
}

/**
 * The fields of a form and what is known of their validity. An error hides while its field is being changed;
 * a field is judged when it is left, and all of them when the form is sent. From then on the error follows what the
 * form holds: a field that is hidden has none.
 */
export function useForm<Values extends object>({
  initialValues: initial,
  checks,
  checksOnBlur,
}: FormOptions<Values>): Form<Values> {
  type Field = keyof Values & string;
  const [values, setValues] = useState(initial);
  const [judged, setJudged] = useState<{ [Name in Field]?: ValidationTrigger }>({});
  const inputs = useRef<{ [Name in Field]?: { focus: () => void } | null }>({});
  const latest = useRef(initial);
  const getValues = () => latest.current;

  const isValid = <Name extends Field>(name: Name): boolean => {
    if (judged[name] === 'refused') return false;
    const isPassing = (judged[name] === 'left' && checksOnBlur?.[name]) || checks[name];
    return !judged[name] || !isPassing || isPassing(values[name], values);
  };
  const validities: ValidityMap = Object.fromEntries(Object.keys(judged).map((name) => [name, isValid(name as Field)]));

  const change = (changes: Partial<Values>) => {
    latest.current = { ...latest.current, ...changes };
    setValues(latest.current);
    setJudged((current) => ({ ...current, ...Object.fromEntries(Object.keys(changes).map((name) => [name])) }));
  };

  const getFieldProps = <Name extends Field>(name: Name): FormField<Values[Name]> => ({
    value: values[name],
    isValid: isValid(name),
    onChange: (value) => change({ [name]: value } as object as Partial<Values>),
    // What was found when the form was sent is not taken back by leaving the field.
    onBlur: () => setJudged((current) => ({ ...current, [name]: current[name] ?? 'left' })),
    ref: (input) => {
      inputs.current[name] = input;
    },
  });

  const getSelectProps = <Name extends Field>(name: Name) => {
    const { value, isValid, onChange } = getFieldProps(name);
    return { selected: value, isValid, onChange };
  };

  const getSwitchProps = <Name extends Field>(name: Name) => {
    const { value, onChange } = getFieldProps(name);
    return { isChecked: value, onChange };
  };

  const validate = (): boolean => {
    const names = Object.keys(checks) as Field[];
    const invalid = names.find((name) => !checks[name]?.(getValues()[name], getValues()));
    setJudged(Object.fromEntries(names.map((name) => [name, 'sent'])) as { [Name in Field]: ValidationTrigger });
    if (invalid) inputs.current[invalid]?.focus();
    return !invalid;
  };

  const markInvalid = (name: Field) => {
    setJudged((current) => ({ ...current, [name]: 'refused' }));
    inputs.current[name]?.focus();
  };

  return {
    values,
    getValues,
    isValid: isEveryFieldValid(validities),
    getFieldProps,
    getSelectProps,
    getSwitchProps,
    setValues: change,
    validate,
    markInvalid,
  };
}
