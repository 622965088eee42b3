import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppText } from '@/components/text/AppText';
import { StatusBadge } from '@/components/text/StatusBadge';
import { rS } from '@/core/theme/scale';
import { fullNameOf } from '@/data/contacts';
import { getVisitorStatusColors } from '../data/statuses';
import { VisitFacts } from './VisitFacts';
import { VisitorActions, type VisitorActionsProps } from './VisitorActions';

type VisitorRequestCardProps = Omit<VisitorActionsProps, 'isDetailsScreen' | 'style'> & {
  /** A press on the card. */
  onViewDetailsPress?: (id: number) => void;
  /** Off, the card has no buttons. */
  isVisitorEnabled?: boolean;
};

/** How a visitor request looks in lists. */
export function VisitorRequestCard({
  onViewDetailsPress,
  isVisitorEnabled = true,
  ...actions
}: VisitorRequestCardProps) {
  const { t } = useTranslation();
  const { item } = actions;
  return (
    <ShadowView hasPaddingHorizontal>
      {/* The buttons stand beside what is pressed: within it, a screen reader could not reach them. */}
      <Pressable
        role={onViewDetailsPress && 'button'}
        onPress={onViewDetailsPress && (() => onViewDetailsPress(item.id))}
        style={styles.summary}
      >
        <View style={styles.top}>
          <View style={styles.names}>
            <AppText variation="label" numberOfLines={2}>
              {fullNameOf(item) || t('na')}
            </AppText>
            <AppText variation="caption">{item.unit_details?.unit_name}</AppText>
          </View>
          {!!item.status && (
            <View style={styles.status}>
              <StatusBadge
                status={{ id: item.status_value, name: item.status }}
                renderStatusColors={getVisitorStatusColors}
              />
            </View>
          )}
        </View>
        <VisitFacts request={item} />
      </Pressable>
      {isVisitorEnabled && <VisitorActions {...actions} />}
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  summary: { paddingVertical: 13 },
  top: { flexDirection: 'row', alignItems: 'center', gap: rS(8) },
  names: { flex: 1, gap: 2 },
  status: { maxWidth: '60%' },
});
