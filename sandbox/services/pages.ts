import { refuse, type Route } from '../service';

type Page = { title: string; paragraphs: string[] };

/** The web pages of the chain and its partners that the app opens, by the end of their address. */
const pages: Record<string, Page> = {
  terms: {
    title: 'Terms and conditions',
    paragraphs: [
      'Your order is placed when the restaurant has accepted it and you see an order number.',
      'Prices include VAT and may differ between restaurants, and between collection and delivery.',
      'Offers and rewards can be used once each and cannot be exchanged for money.',
      'Products may run out. The restaurant then refunds what it cannot make.',
    ],
  },
  privacy: {
    title: 'Privacy policy',
    paragraphs: [
      'We use your name, email address and phone number to make your order and to tell you about it.',
      'Your location is used to find restaurants near you, and only while the app is open.',
      'We never keep your full card number. You can ask for a copy of your data at any time.',
    ],
  },
  faqs: {
    title: 'Frequently asked questions',
    paragraphs: [
      'When should I check in? When you are at the restaurant: that is when we start to cook.',
      'Can I change an order? Not once you have checked in. Speak to the team in the restaurant.',
      'Where is my receipt? Under Recents, and in your email.',
    ],
  },
  contact: {
    title: 'Contact us',
    paragraphs: [
      'Have your order number ready: it is on the order in the app and in your email.',
      'For allergies, please speak to the restaurant before you order.',
    ],
  },
  survey: {
    title: 'How was your visit?',
    paragraphs: ['Tell us about the food, the welcome and the wait. It takes two minutes.'],
  },
  'close-account': {
    title: 'Close your account',
    paragraphs: [
      'Your rewards, saved addresses and cards are deleted with your account.',
      'We send you an email to make sure that it is you who asks.',
    ],
  },
  'app-store': { title: 'App Store', paragraphs: ['The newest version of the app is here.'] },
  'play-store': { title: 'Play Store', paragraphs: ['The newest version of the app is here.'] },
  'just-eat': { title: 'Just Eat', paragraphs: ['Order from us here, and Just Eat delivers.'] },
  deliveroo: { title: 'Deliveroo', paragraphs: ['Order from us here, and Deliveroo delivers.'] },
  'uber-eats': { title: 'Uber Eats', paragraphs: ['Order from us here, and Uber Eats delivers.'] },
  tracking: { title: 'On its way', paragraphs: ['Your rider has left the restaurant.'] },
  'order-help': {
    title: 'Help with an order',
    paragraphs: [
      'Something missing or wrong? Tell us within 48 hours and we will put it right.',
      'Refunds reach your card within five working days.',
    ],
  },
};

const nutrition: Page[] = [
  {
    title: 'Nutrition information',
    paragraphs: [
      'Adults need around 2000 kcal a day.',
      'Energy, allergens and ingredients of each product are shown in the app.',
    ],
  },
  {
    title: 'Allergens',
    paragraphs: [
      'Our kitchens handle milk, egg, gluten, soya, mustard, celery and sesame.',
      'Please speak to the restaurant before you order if you have an allergy.',
    ],
  },
];

export const pageRoutes: Route[] = [
  {
    method: 'GET',
    path: '/pages/nutrition.pdf',
    handle: () => ({
      headers: { 'Content-Type': 'application/pdf', 'Cache-Control': 'max-age=86400' },
      body: writePdf(nutrition),
    }),
  },
  {
    method: 'GET',
    path: '/pages/:name',
    handle: ({ params }) => {
      const page = Object.hasOwn(pages, params.name) ? pages[params.name] : undefined;
      if (!page) return refuse(404, '404.pageNotFound');
      return { headers: { 'Content-Type': 'text/html; charset=utf-8' }, body: writeHtml(page) };
    },
  },
];

function writeHtml({ title, paragraphs }: Page): string {
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>body { font: 16px/1.5 system-ui, sans-serif; max-width: 40rem; margin: 2rem auto; padding: 0 1rem }</style>
<h1>${title}</h1>
${paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join('\n')}
</html>
`;
}

/** Pages of plain lines: the smallest document that every PDF viewer opens. */
function writePdf(sheets: Page[]): string {
  const font = 3;
  const sheetIds = sheets.map((_, index) => font + 1 + 2 * index);
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${sheetIds.map((id) => `${id} 0 R`).join(' ')}] /Count ${sheets.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    ...sheets.flatMap(({ title, paragraphs }, index) => {
      const lines = [
        `/F 20 Tf (${title}) Tj`,
        ...paragraphs.map((text) => `/F 12 Tf (${text}) Tj`),
      ];
      const drawing = `BT 50 780 Td 28 TL ${lines.join(' T* ')} ET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${sheetIds[index] + 1} 0 R /Resources << /Font << /F ${font} 0 R >> >> >>`,
        `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}`;
  return `${file}${table}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
}
