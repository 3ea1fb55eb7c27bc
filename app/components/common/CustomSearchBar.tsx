/*
 * Draws a search bar that keeps the typed text in its own state and reports each change to the
 * caller. The text goes down to the field and the end buttons, and typing comes back through one
 * handler that stores it before passing it on. The caller may leave `searchText` alone or echo it
 * back; only a new value of it overrides the state.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Colors } from '../styles/Colors';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import type { CustomSearchBarProps } from './CustomSearchBarProps';
import { customSearchBarStyle } from './customSearchBarStyle';
import { SearchBarActions } from './SearchBarActions';
import { SearchBarButton } from './SearchBarButton';
import { SearchBarText } from './SearchBarText';

/** What was typed since the caller last changed the text. */
const useTypedText = (searchText: string) => {
  const [given, setGiven] = useState(searchText);
  const [text, setText] = useState(searchText);
  // Setting state during render makes React run the component again before its children, so the
  // old text is never drawn. The comparison ends the loop. With "a" given and "abc" typed, a
  // render that still gives "a" keeps "abc", while one that gives "b" shows "b".
  if (given !== searchText) {
    setGiven(searchText);
    setText(searchText);
  }
  return [text, setText] as const;
};

/** The search bar with its optional clear, location and filter buttons. */
export const CustomSearchBar = (props: CustomSearchBarProps) => {
  const { automationId: id = '', showClearButton = true, showDivider = true, searchEditable = true } = props;
  const { outerColor = Colors.searchBarOuterColor, backgroundColor = Colors.searchBarBGColor } = props;
  const { borderColor = Colors.searchBarBGColor } = props;
  const [text, setText] = useTypedText(props.searchText ?? '');
  const change = (typed: string) => {
    setText(typed);
    props.onChangeSearchText?.(typed);
  };
  // Calls `onClear` but not `onChangeSearchText`, so a caller that keeps its own copy of the text
  // has to empty it there.
  const clear = () => {
    setText('');
    props.onClear?.();
  };
  // `customSearchStyle` stands before the two colours, so it can't override them; they change only
  // through `borderColor` and `backgroundColor`.
  return (
    <>
      <View style={[customSearchBarStyle.outer, { backgroundColor: outerColor }]}>
        <View
          {...testProperties(`con${id}`, true)}
          style={[
            customSearchBarStyle.frame,
            props.customSearchStyle,
            { borderColor, backgroundColor },
            customSearchBarStyle.lastInFrame,
          ]}
        >
          <View style={customSearchBarStyle.row}>
            <SearchBarButton
              automation={testProperties(`btn${id}Button`, true)}
              icon={SVGImageAssets.SearchIcon}
              iconAutomation={testProperties(`icon${id}`)}
              onPress={props.onSearchPress}
            />
            <SearchBarText {...props} id={id} searchEditable={searchEditable} text={text} onChange={change} />
            {showClearButton && !!text && (
              <SearchBarButton
                automation={testProperties(`btn${id}Clear`)}
                icon={SVGImageAssets.CancelSearchIcon}
                onPress={clear}
              />
            )}
            <SearchBarActions {...props} id={id} isEmpty={!text} />
          </View>
        </View>
      </View>
      {showDivider && <View style={customSearchBarStyle.divider} />}
    </>
  );
};
