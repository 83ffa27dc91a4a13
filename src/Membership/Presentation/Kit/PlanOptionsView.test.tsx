import { render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { PlanOptionsView } from './PlanOptionsView';

test.each([
  ['short texts', false, 1, 'Twelve chars', '47%'],
  ['short texts in large letters', false, 2, 'Short', '100%'],
  ['a text that is too long for half a phone', false, 1, 'Thirteen char', '100%'],
  ['long texts and room for them', true, 1, 'Thirteen char', '47%'],
])('options with %s take their part of the row', (_, isWide, fontScale, description, width) => {
  Dimensions.set({ window: { width: 390, height: 844, scale: 3, fontScale } });
  const choice_items = [
    { id: 1, type: 'radio', title: 'Monthly' },
    { id: 2, type: 'radio', title: 'Yearly', description },
  ];
  render(<PlanOptionsView plan={{ id: 900, choice_items }} isWide={isWide} onItemChange={() => {}} />);
  const options = (screen.toJSON() as ReactTestRendererJSON).children as ReactTestRendererJSON[];
  expect(options.map(({ props }) => StyleSheet.flatten(props.style).width)).toEqual([width, width]);
});
