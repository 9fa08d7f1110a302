import { View } from 'react-native';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { makeStyles } from '@/ui/theme/makeStyles';

/** Replaces a kiosk whose admin has lost access or is signed out. */
export function KioskUnavailableMessage({ title, text }: { title: string; text: string }) {
  const styles = useStyles();
  return (
    <View style={styles.container}>
      <PageBodyNoData title={title} text={text} />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { flex: 1, padding: 16, backgroundColor: theme.background },
}));
