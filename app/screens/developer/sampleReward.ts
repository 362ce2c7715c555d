/** A reward that the promotions service never gave. */
export const sampleReward = {
  promotionId: '21271',
  name: 'Chocolate chip cookie',
  description: 'A free cookie with your next order',
  imagePath: '/api/product/cookie.svg',
};
