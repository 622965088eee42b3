/*
 * Gives the screens about a request a common frame that loads the data before their content is
 * rendered. RequestPage fetches the request and passes it to a render function; WorkPage builds on
 * it and adds the category. The header stands outside Loaded, so it does not wait for the request,
 * and a not-found error is reported to SafeView.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { Loaded } from '@/components/lists/Loaded';
import { isNotFound } from '@/core/errors';
import { useRefetchOnFocus } from '@/core/lists';
import { gutter, rS } from '@/core/theme/scale';
import { SharedStyles } from '@/core/theme/sharedStyles';
import { type ServiceCategoryRecord, useRequestsMainCategoriesData } from '../data/categories';
import {
  categoryOf,
  type RequestID,
  type ServiceRequestRecord,
  useRequestDetailsData,
} from '../data/requests';

type RequestPageProps = {
  requestID: RequestID;
  title?: string;
  /**
   * A function instead of plain elements, so the content is built from a loaded request and needs
   * no check for a missing one.
   */
  children: (request: ServiceRequestRecord) => ReactNode;
};

/** A screen about one request, which is read again whenever the screen comes to the front. */
export function RequestPage({ requestID, title, children }: RequestPageProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const details = useRequestDetailsData(requestID);
  useRefetchOnFocus(details.refetch);
  return (
    <SafeView isMissing={isNotFound(details.error)}>
      <Header name={title ?? t('requestDetails.title')} navigation={navigation} />
      <Loaded query={details}>{children}</Loaded>
    </SafeView>
  );
}

/**
 * The category may be null: that is what children get when the loaded list has no match for the
 * request, so they must cope with it.
 */
type WorkPageProps = Omit<RequestPageProps, 'children'> & {
  children: (request: ServiceRequestRecord, category: ServiceCategoryRecord | null) => ReactNode;
};

/** The same for whoever does the work. The rules of the request's category say what that takes. */
export function WorkPage({ children, ...page }: WorkPageProps) {
  // Asked for at once, not after the request has arrived, so the two loads can overlap.
  const categories = useRequestsMainCategoriesData();
  return (
    <RequestPage {...page}>
      {request => (
        <Loaded query={categories}>{all => children(request, categoryOf(request, all) ?? null)}</Loaded>
      )}
    </RequestPage>
  );
}

export const detailsStyles = StyleSheet.create({
  content: { gap: 20, paddingHorizontal: gutter, paddingTop: 12, paddingBottom: 24 },
  map: { ...SharedStyles.shadowAndroid, borderRadius: rS(12) },
});
