/*
 * Draws up to three buttons at the end of a search bar: location, a filter toggle and a square
 * filter. The location and square buttons call the caller's handlers, while the toggle keeps its
 * state here. The bar passes its own props through, so the defaults for the buttons are set here.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Colors } from '../styles/Colors';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import type { CustomSearchBarProps } from './CustomSearchBarProps';
import { customSearchBarStyle, hasInsetLine } from './customSearchBarStyle';
import { SearchBarButton } from './SearchBarButton';

interface Props extends CustomSearchBarProps {
  id: string;
  isEmpty: boolean;
}

/** The buttons at the end of a search bar, after a separating line each for location and filter. */
export const SearchBarActions = ({ id, isEmpty, buttonStyle, searchEditable = true, ...props }: Props) => {
  // Lives as long as this component, so it survives the toggle being hidden while there is text
  // and shows the same icon afterwards.
  const [filterApplied, setFilterApplied] = useState(false);
  const { showMyCurrentLocationButton = true, showFilterIcon = true, showSquareFilterIcon = false } = props;
  // The toggle gives way as soon as something is typed, and its line goes with it; the other two
  // buttons don't depend on the text.
  const hasFilter = showFilterIcon && isEmpty;
  const lineColor = { borderStartColor: props.locationButtonBorderColor ?? Colors.locationButtonBorderColor };
  // Only the location line may be inset, depending on whether the text can be edited; a false
  // entry in a style list is ignored.
  const locationLine = hasInsetLine(searchEditable) && customSearchBarStyle.insetLine;
  return (
    <>
      {showMyCurrentLocationButton && <View style={[customSearchBarStyle.line, locationLine, lineColor]} />}
      {hasFilter && <View style={[customSearchBarStyle.line, lineColor]} />}
      {showMyCurrentLocationButton && (
        <SearchBarButton
          automation={testProperties(`btn${id}Recenter`)}
          icon={SVGImageAssets.CurrentLocationIcon}
          style={buttonStyle}
          onPress={props.onCurrentLocationPress}
        />
      )}
      {hasFilter && (
        <SearchBarButton
          automation={testProperties(`btn${id}Filter`)}
          icon={filterApplied ? SVGImageAssets.FilterAppliedIcon : SVGImageAssets.FilterIcon}
          style={buttonStyle}
          onPress={() => setFilterApplied(!filterApplied)}
        />
      )}
      {showSquareFilterIcon && (
        <SearchBarButton
          automation={testProperties(`btn${id}SquareFilter`)}
          icon={SVGImageAssets.FilterSquareBlue}
          style={buttonStyle}
          onPress={props.onFilterButtonPress}
        />
      )}
    </>
  );
};
