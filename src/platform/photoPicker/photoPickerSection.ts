interface Size {
  width: number;
  height: number;
}

/** The largest section in the middle of a picture that has the wanted proportions. */
export function middleSection(picture: Size, wanted: Size) {
  const scale = Math.min(picture.width / wanted.width, picture.height / wanted.height);
  const width = Math.round(wanted.width * scale);
  const height = Math.round(wanted.height * scale);
  return {
    originX: Math.round((picture.width - width) / 2),
    originY: Math.round((picture.height - height) / 2),
    width,
    height,
  };
}
