import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { PlanOptionsView } from './PlanOptionsView';

test.each([
  ['short texts', false, 'Twelve chars', '47%'],
  ['a text that is too long for half a phone', false, 'Thirteen char', '100%'],
  ['long texts and room for them', true, 'Thirteen char', '47%'],
])('options with %s take their part of the row', (_, isWide, description, width) => {
  const choice_items = [
    { id: 1, type: 'radio', title: 'Monthly' },
    { id: 2, type: 'radio', title: 'Yearly', description },
  ];
  render(<PlanOptionsView plan={{ id: 900, choice_items }} isWide={isWide} onItemChange={() => {}} />);
  const options = (screen.toJSON() as ReactTestRendererJSON).children as ReactTestRendererJSON[];
  expect(options.map(({ props }) => StyleSheet.flatten(props.style).width)).toEqual([width, width]);
});
