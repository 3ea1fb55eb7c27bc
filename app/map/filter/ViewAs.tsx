import { useState } from 'react';

import { ChoiceRow } from '../../components/pickers/ChoiceRow';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { localeStrings } from '../../localization/localeStrings';
import { FilterSectionItem } from './FilterSectionItem';
import { FilterSheet } from './FilterSheet';

interface Props {
  /** Loads the events anew. */
  onSave: () => void;
}

/** Through whose eyes the events are looked at. So far the person has their own alone. */
export const ViewAs = ({ onSave }: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <FilterSectionItem
        title={localeStrings.viewAs}
        description={localeStrings.none}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <FilterSheet
          title={Constants.VIEW_AS_CATEGORY_TITLE}
          apply={{ automationId: 'Save', text: localeStrings.saveButtonText, onPress: onSave }}
          onClosed={() => setIsOpen(false)}
        >
          <ChoiceRow id="btnViewAsNone" isChosen onPress={() => undefined}>
            <Text>{localeStrings.none}</Text>
          </ChoiceRow>
        </FilterSheet>
      )}
    </>
  );
};
