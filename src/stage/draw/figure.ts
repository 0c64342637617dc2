import { Mesh, MeshGeometry, Texture, type TextureSource } from 'pixi.js';
import { Triangles } from './triangles';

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

  /** `sources` says where in the texture each place gets its colour; without it all is plain. */
  show(texture: Texture<TextureSource> = Texture.WHITE, sources?: readonly number[]): void {
    const { places, corners } = this.triangles;
    this.texture = texture;
    this.geometry.positions = places;
    this.geometry.uvs = sources ? scaled(sources, texture) : zeros(places.length);
    this.geometry.indices = corners;
  }

  override destroy(): void {
    const { geometry } = this;
    super.destroy();
    geometry.destroy(true);
  }
}

const scaled = (sources: readonly number[], { source }: Texture): Float32Array =>
  Float32Array.from(sources, (pixels, i) => pixels / (i % 2 ? source.height : source.width));

let nothing = new Float32Array(1024);

function zeros(length: number): Float32Array {
  if (length > nothing.length) nothing = new Float32Array(length * 2);
  return nothing.subarray(0, length);
}
