import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { EndlessList } from '@/components/lists/EndlessList';
import type { ListState } from '@/core/lists';
import type { VisitorRequestRecord } from '../data/visitorRequests';
import { VisitorRequestCard } from './VisitorRequestCard';

type VisitorRequestsProps = {
  list: ListState<VisitorRequestRecord>;
  /** With it an empty list invites a first request. */
  onAdd?: () => void;
  history?: boolean;
  isNarrowed?: boolean;
  isVisitorEnabled?: boolean;
};

/** The cards of a list, each of which opens its request. */
export function VisitorRequests({ list, onAdd, isNarrowed, ...card }: VisitorRequestsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <EndlessList
      list={list}
      isNarrowed={isNarrowed}
      renderItem={({ item }) => (
        <VisitorRequestCard
          {...card}
          item={item}
          onViewDetailsPress={id => navigation.navigate('VisitorDetails', { id })}
        />
      )}
      empty={{
        type: 'noTypes',
        title: t('noRequestFound'),
        subTitle: onAdd && t('addNewVisitorRequestMsg'),
        hasButton: onAdd !== undefined,
        noTypeTitle: t('addNewRequest'),
        onPress: onAdd,
      }}
    />
  );
}
