/** The names by which the server's configuration addresses the booking's views, as the core's do for the kit. */
export const BookConfiguration = {
  ComponentNames: {
    rootScreen: 'root_screen',
    bookingTransactionCard: 'booking_transaction_card',
    crossSellChoiceItem: 'cross_sell_choice_item',
    pickUnitRadio: 'pick_unit_radio',
    bookingChoiceItems: 'booking_choice_items',
    availability: 'availability',
    uploadFileButton: 'upload_file_button',
    availabilityButton: 'availability_btn',
    benefits: 'benefits',
    bookingProcess: 'booking_process',
    membershipScreen: 'membership_screen',
    rate: 'rate',
    postcodeInput: 'postcode_input',
    addressChoiceItem: 'address_choice_item',
  },
} as const;
