/** Runs in the page before the game's own scripts, so it can use nothing from outside of itself. */
export function watchPage() {
  const nextFrame = requestAnimationFrame.bind(self);
  const bench = {
    lifted: 0,
    /** Only while they are measured: else they would count as the game's memory. */
    frames: undefined,
    textures: 0,
    /** Bytes of decoded pictures: now, and at most so far. */
    pictures: 0,
    mostPictures: 0,
    skipsDrawing: false,
  };
  self.bench = bench;

  new MutationObserver(() => {
    const sign = { ...document.documentElement.dataset };
    // A sign counts from the frame on that shows what it says.
    nextFrame(() => tellBench(JSON.stringify({ ...sign, at: performance.now() })));
  }).observe(document, { subtree: true, attributes: true });

  addEventListener('pointerup', (event) => Object.assign(bench, { lifted: event.timeStamp }), true);

  self.requestAnimationFrame = (callback) =>
    nextFrame((time) => {
      const from = performance.now();
      callback(time);
      if (!bench.frames) return;
      // The game makes each of its steps in a callback of its own.
      if (bench.frames.at(-1)?.time !== time) bench.frames.push({ time, spent: 0 });
      bench.frames.at(-1).spent += performance.now() - from;
    });

  /** Has `act` called instead of a method: with the method itself, ready to be called, and its values. */
  const replace = (object, name, act) => {
    const method = object[name];
    object[name] = function (...values) {
      return act.call(this, () => method.apply(this, values), ...values);
    };
  };

  const gl = WebGL2RenderingContext.prototype;
  const drawings = ['drawArrays', 'drawElements', 'drawArraysInstanced', 'drawElementsInstanced'];
  for (const name of drawings) replace(gl, name, (draw) => bench.skipsDrawing || draw());

  const sizes = new WeakMap();
  const setSize = (picture, bytes) => {
    bench.pictures += bytes - (sizes.get(picture) ?? 0);
    bench.mostPictures = Math.max(bench.mostPictures, bench.pictures);
    sizes.set(picture, bytes);
  };
  const textureOf = (context) => context.getParameter(context.TEXTURE_BINDING_2D);

  replace(gl, 'createTexture', (create) => {
    bench.textures++;
    return create();
  });
  replace(gl, 'deleteTexture', (remove, texture) => {
    if (texture) {
      bench.textures--;
      setSize(texture, 0);
    }
    remove();
  });
  replace(gl, 'texImage2D', function (fill, _target, level, _format, width, height) {
    fill();
    if (level === 0) setSize(textureOf(this), 4 * width * height);
  });
  replace(gl, 'generateMipmap', function (generate) {
    generate();
    const texture = textureOf(this);
    setSize(texture, (sizes.get(texture) * 4) / 3);
  });
  replace(self, 'createImageBitmap', async (decode) => {
    const image = await decode();
    setSize(image, 4 * image.width * image.height);
    return image;
  });
  replace(ImageBitmap.prototype, 'close', function (close) {
    setSize(this, 0);
    close();
  });
}
