/**
 * Holds the list of files on offer and the material that their content is made from. The entries
 * carry no content: by the ending of the name, the routes turn documentLines into a PDF or Word
 * file, or meetingPointDrawing into a JPEG, so files with the same ending have the same content.
 * The store clones the list into its collections, and requests are answered from that clone.
 */
export interface StoredFile {
  id: string;
  /**
   * Has to end in pdf, jpg or docx, the endings that fileRoutes has a maker for. It also goes into
   * the content-disposition header as it stands, between quotes.
   */
  name: string;
  /** Nobody of this back end may open it. */
  forbidden: boolean;
}

/**
 * The id is what stands in the address. Keep it unique, as the lookup takes the first match.
 */
export const files: StoredFile[] = [
  { id: 'plan', name: 'plan.docx', forbidden: false },
  { id: 'photo', name: 'photo.jpg', forbidden: false },
  { id: 'secret', name: 'salaries.pdf', forbidden: true },
  { id: 'guide', name: 'emergency-guide.pdf', forbidden: false },
];

/** What the documents say, one line each; the first is the heading. */
export const documentLines = [
  'Evacuation plan, building A',
  '',
  '1. Leave your things. Take the nearest stairs, never the lift.',
  '2. Close doors behind you, don’t lock them.',
  '3. Go to gate 4 and stand with your floor.',
  '4. Tell your floor warden who is missing.',
  '5. Wait there until the all-clear is given.',
  '',
  'Floor wardens: 1st floor Ann Lee, 2nd floor Kim Park.',
  'In an emergency call +1 555 010 0100.',
  'More about safety: https://safety.acme.example/stairs',
];

/** The way from the stairs to the meeting point. */
export const meetingPointDrawing = `
<svg xmlns="http://www.w3.org/2000/svg" width="900" height="600" font-family="sans-serif">
  <rect width="900" height="600" fill="#dfe8d8"/>
  <rect y="400" width="900" height="70" fill="#9aa0a6"/>
  <path d="M0 435h900" stroke="#fff" stroke-width="4" stroke-dasharray="30 20"/>
  <rect x="80" y="80" width="420" height="240" fill="#f7f3ea" stroke="#5f6368" stroke-width="6"/>
  <text x="290" y="210" font-size="40" text-anchor="middle" fill="#3c4043">Building A</text>
  <path d="M500 250h120v110h90" fill="none" stroke="#137333" stroke-width="12" stroke-dasharray="26 14"/>
  <rect x="700" y="300" width="130" height="100" rx="10" fill="#137333"/>
  <circle cx="765" cy="328" r="12" fill="#fff"/>
  <path d="M745 380v-20q0-16 20-16t20 16v20z" fill="#fff"/>
  <text x="765" y="285" font-size="34" text-anchor="middle" fill="#137333">Gate 4</text>
  <text x="450" y="545" font-size="30" text-anchor="middle" fill="#3c4043">Meet here and wait for your floor warden</text>
</svg>`;
