import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { navigate } from '@/app/navigation/navigationService';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { useAppSelector } from '@/app/store/store';
import { InfoBlockItem } from '@/components/page/InfoBlockItem';
import { icons, indexKey } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { currentInfoBlocks, type InfoBlock, PAGE_SCRIPT } from './infoBlocks';

/** What the operator announces from outside: each block leads to a page or to a news article. */
export function RemoteConfigInfoBlocks({ testID }: { testID?: string }) {
  const navigation = useSellerNavigation();
  const userId = useAppSelector(({ user }) => user.userProfile.userId);
  const [blocks, setBlocks] = useState(currentInfoBlocks);
  // Later news waits until the seller comes back: it would push the tiles away under the finger.
  useFocusEffect(useCallback(() => setBlocks((last) => currentInfoBlocks() ?? last), []));

  const open = ({ page, articleId }: InfoBlock) => {
    trackEvent('Main', 'custom_block_tap');
    if (page) {
      navigation.navigate('WebViewScreen', {
        url: page.url,
        pageTitle: page.title,
        paramsAppendToUrl: page.isForUser && userId ? String(userId) : undefined,
        webViewProps: { injectedScript: PAGE_SCRIPT },
      });
    } else if (articleId) {
      navigate('News', { screen: 'NewsDetails', params: { articleId } });
    }
  };

  return blocks?.map((block, index) => (
    <View key={indexKey(index)} style={styles.place}>
      <InfoBlockItem
        buttonText={block.text}
        color={block.color}
        icon={block.hasIcon ? icons.NotificationOffIcon : undefined}
        marginTop={0}
        onPress={block.isPressable ? () => open(block) : undefined}
        testID={testId(testID, `InfoBlockItem${index}`)}
      />
    </View>
  ));
}

const styles = StyleSheet.create({
  place: {
    // The item keeps its distance from the edges by itself, and so does the page.
    marginHorizontal: -HORIZONTAL_PAGE_PADDING,
    // The light of the loading home passes beneath.
    zIndex: 1,
  },
});
