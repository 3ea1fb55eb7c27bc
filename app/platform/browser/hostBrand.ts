const brands = {
  halvern: { name: 'Halvern', bundleId: 'com.halvern.alerting' },
  ardenix: { name: 'Ardenix', bundleId: 'com.halvern.ardenix' },
  farovia: { name: 'Farovia', bundleId: 'com.halvern.farovia' },
};

const isBrand = (word: string): word is keyof typeof brands => word in brands;

const label = window.location.hostname.split('.')[0] ?? '';

/** One web build is all three applications: the first label of the host says which. */
export const hostBrand = brands[isBrand(label) ? label : 'halvern'];
