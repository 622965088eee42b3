import { View } from 'react-native';
import { useRequestsListData } from '../data/requests';
import { ActiveRequests } from './ActiveRequests';

// The carousel keeps its own distance from the sides.
const edgeToEdge = { marginHorizontal: -12 };

export default {
  ActiveRequests: function Active() {
    const { data } = useRequestsListData({ filter: [2, 5, 7] });
    return (
      <View style={edgeToEdge}>
        <ActiveRequests requests={data} />
      </View>
    );
  },
  'ActiveRequests without any': (
    <View style={edgeToEdge}>
      <ActiveRequests />
    </View>
  ),
};
