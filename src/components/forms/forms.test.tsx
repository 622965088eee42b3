import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AxiosError, type AxiosResponse } from 'axios';
import type { ContextType } from 'react';
import { useForm } from 'react-hook-form';
import { IconTextInputController } from '@/components/inputs/IconTextInputController';
import { UploadPictureDialogue } from '@/components/media/UploadPictureDialogue';
import { AlertHelper } from '@/core/alerts';
import type { ListState } from '@/core/lists';
import { i18n, languageReady } from '@/localization/i18n';
import { AppDropDownController } from './AppDropDownController';
import { FilesField } from './FilesField';
import { FormPage } from './FormPage';

beforeAll(() => languageReady);

const abha = { id: 9, name: 'Abha' };
const jeddah = { id: 2, name: 'Jeddah' };
const onSave = jest.fn();
const drawn = jest.fn();
let isInFront: boolean;
const navigation = {
  isFocused: () => isInFront,
  addListener: () => () => {},
} as unknown as ContextType<typeof NavigationContext>;

beforeEach(() => {
  jest.clearAllMocks();
  isInFront = true;
});

function Building({ cities = {}, error }: { cities?: ListState<typeof abha>; error?: unknown }) {
  const form = useForm({ defaultValues: { name: '', city: abha.id, photos: [] } });
  const { control } = form;
  drawn();
  return (
    <NavigationContext value={navigation}>
      <FormPage form={form} change={{ isPending: false, error }} onSave={onSave}>
        <IconTextInputController control={control} name="name" title="Name" rules={{ required: 'No name' }} />
        <AppDropDownController control={control} name="city" title="City" data={cities} stored={abha} />
        <FilesField control={control} name="photos" />
      </FormPage>
    </NavigationContext>
  );
}

const button = (name: string) => screen.getByRole('button', { name });
const save = () => act(async () => fireEvent.press(button(i18n.t('common.save'))));
const type = (text: string) => act(async () => fireEvent.changeText(screen.getByLabelText('Name'), text));

test('what is invalid is told and not sent, and typing draws its own field only', async () => {
  const told = jest.spyOn(AlertHelper, 'showError');
  render(<Building />);
  await save();
  expect(told.mock.calls).toEqual([['No name']]);
  expect(onSave).not.toHaveBeenCalled();

  drawn.mockClear();
  await type('Tower');
  expect(screen.queryByText('No name')).toBeNull();
  expect(drawn).not.toHaveBeenCalled();
});

test('a second press sends nothing, a refusal keeps what was typed, and a form that has left is not sent', async () => {
  const response = { status: 422, data: { errors: { city: ['No such city'] } } } as AxiosResponse;
  const refusal = new AxiosError('Refused', '', undefined, undefined, response);
  render(<Building />);
  await type('Tower');
  const press = button(i18n.t('common.save'));
  await act(async () => {
    fireEvent.press(press);
    fireEvent.press(press);
  });
  expect(onSave).toHaveBeenCalledTimes(1);

  screen.rerender(<Building cities={{ data: [jeddah, abha] }} error={refusal} />);
  screen.getByText('No such city');

  fireEvent.press(button('City, Abha'));
  await act(async () => fireEvent.press(screen.getByText('Jeddah')));
  await save();
  expect(onSave).toHaveBeenLastCalledWith({ name: 'Tower', city: 2, photos: [] });

  isInFront = false;
  await save();
  expect(onSave).toHaveBeenCalledTimes(2);
});

test('Save waits for the files of its own form', () => {
  render(
    <>
      <Building />
      <Building />
    </>,
  );
  const upload = (isRunning: boolean) =>
    act(() => screen.UNSAFE_getAllByType(UploadPictureDialogue)[0]?.props.setLoading(isRunning));
  const waiting = () =>
    screen.queryAllByRole('button', { name: i18n.t('common.save'), disabled: true }).length;
  upload(true);
  expect(waiting()).toBe(1);
  upload(false);
  expect(waiting()).toBe(0);
});

test('a drop-down names its stored choice while its list has failed, and offers another try', () => {
  const refetch = jest.fn();
  render(<Building cities={{ isError: true, refetch }} />);
  fireEvent.press(button('City, Abha'));
  fireEvent.press(button(i18n.t('notEnabledButtonTitle')));
  expect(refetch).toHaveBeenCalledTimes(1);
});

test.each([abha, jeddah])(
  '$name as the only option from the start is shown, locked and saved',
  async city => {
    render(<Building cities={{ data: [city] }} />);
    await type('Tower');
    expect(button(`City, ${city.name}`)).toBeDisabled();
    await save();
    expect(onSave.mock.calls).toMatchObject([[{ city: city.id }]]);
  },
);
