import { render, screen } from '@testing-library/react-native';
import { VISITOR_ACTIONS_STATUSES } from '../data/statuses';
import { VisitorActionButtons } from './VisitorActionButtons';

const { APPROVE, REJECT, CANCEL, CHECKED_IN, CHECKED_OUT, VIEW_DETAILS } = VISITOR_ACTIONS_STATUSES;

test.each([
  ['Managers', 12, {}, []],
  ['Admins', 18, {}, []],
  ['serviceManagers', '12', {}, [REJECT, APPROVE]],
  ['accountAdmins', 12, { history: true }, [APPROVE]],
  ['Admins', 13, { isDetailsScreen: true }, []],
  ['Owners', 11, {}, [CANCEL, VIEW_DETAILS]],
  ['Owners', 11, { isDetailsScreen: true }, [CANCEL]],
  ['Tenants', 16, {}, [VIEW_DETAILS]],
  ['serviceProfessionals', 12, {}, []],
  ['serviceProfessionals', 11, { isDetailsScreen: true }, [CANCEL, CHECKED_IN]],
  ['serviceProfessionals', 13, { history: true }, [CHECKED_IN]],
  ['serviceProfessionals', 16, {}, [CHECKED_OUT]],
])('what %s may do in status %p %j', async (role, id, place, actions) => {
  await render(
    <VisitorActionButtons
      {...place}
      role={role}
      status={{ id }}
      onLeftClick={jest.fn()}
      onRightClick={jest.fn()}
    />,
  );
  const titles = screen
    .queryAllByRole('button')
    .map(({ props }) => props.accessibilityLabel ?? props['aria-label']);
  expect(titles).toEqual(actions.map(({ name }) => name));
});
