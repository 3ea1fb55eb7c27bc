interface Choice {
  multiple: boolean;
  camera: boolean;
}

/** The browser's own dialog; an empty list when the person closes it. */
export const choosePictures = ({ multiple, camera }: Choice): Promise<File[]> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.multiple = multiple;
    if (camera) input.capture = 'environment';
    input.addEventListener('change', () => resolve([...(input.files ?? [])]));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  });
