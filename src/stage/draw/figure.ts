import { BufferImageSource, Mesh, MeshGeometry, Texture, type TextureSource } from 'pixi.js';
import { Triangles } from './triangles';

/** Clear on the left, white on the right: what lies between gives plain figures their soft edges. */
const plain: Texture<TextureSource> = new Texture({
  source: new BufferImageSource({
    resource: new Uint8Array([0, 0, 0, 0, 255, 255, 255, 255]),
    width: 2,
    height: 1,
    alphaMode: 'premultiplied-alpha',
  }),
});

/** Triangles that are drawn. */
export class Figure extends Mesh<MeshGeometry> {
  private readonly triangles = new Triangles();

  constructor() {
    super({ geometry: new MeshGeometry({}) });
    // The chip draws it together with its neighbours, however large it is.
    this.geometry.batchMode = 'batch';
  }

  /** To be filled before the next `show`. */
  empty(): Triangles {
    this.triangles.clear();
    return this.triangles;
  }

  show(texture = plain): void {
    this.texture = texture;
    this.geometry.positions = this.triangles.places;
    this.geometry.uvs = this.triangles.colours;
    this.geometry.indices = this.triangles.corners;
  }

  override destroy(): void {
    const { geometry } = this;
    super.destroy();
    geometry.destroy(true);
  }
}
