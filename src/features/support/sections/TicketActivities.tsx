import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import type { Ticket } from '@/data/records/ticket';
import { useSelectorTicketActivities } from '@/data/selectors/support';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type WithImageViewerProps, withImageViewer } from '@/ui/viewer/withImageViewer';
import { TicketActivityRow } from './TicketActivityRow';

/** The comments on a ticket and the changes to it, the newest first. */
export const TicketActivities = withImageViewer(function TicketActivities({
  ticket,
  onImageOpenTap,
}: { ticket: Ticket } & WithImageViewerProps) {
  const intl = useIntl();
  const activities = useSelectorTicketActivities(ticket.id);
  if (activities.length === 0) return null;

  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Activity' })} headerIsLarge>
      <View style={styles.rows}>
        <Rows items={activities} gap={16}>
          {(activity) => (
            <TicketActivityRow
              activity={activity}
              ticket={ticket}
              onMediaTap={(media) => onImageOpenTap({ media: [media] })}
            />
          )}
        </Rows>
      </View>
    </SectionGroup>
  );
});

const styles = StyleSheet.create({ rows: { paddingHorizontal: 16, paddingVertical: 8 } });
