export interface LegalText {
  title: string;
  paragraphs: string[];
}

const privacy = (brand: string): string[] => [
  `${brand} keeps what it needs to reach you in an emergency: your name, your addresses and your answers.`,
  'Your position is only used while you allow it in the settings, to show you what happens near you.',
  'You can see, change and delete what is stored about you in your profile.',
];

/** What a brand has to tell, by the last part of its address. */
export const legalTexts = (brand: string): Record<string, LegalText | undefined> => ({
  privacy: { title: 'Privacy', paragraphs: privacy(brand) },
  'eu-privacy': {
    title: 'Privacy in the European Union',
    paragraphs: [...privacy(brand), 'Data of people in the European Union stays there.'],
  },
  copyright: {
    title: 'Copyright notice',
    paragraphs: [`Text and pictures of ${brand} belong to its makers.`],
  },
  terms: {
    title: 'Terms and conditions',
    paragraphs: [
      `1. ${brand} helps travellers of organisations that have signed up for it.`,
      '2. Keep your invitation code to yourself.',
      '3. In danger call the local emergency number first.',
    ],
  },
});
