import { Mesh, MeshGeometry, Texture, type TextureSource } from 'pixi.js';
import type { Triangles } from './triangles';

/** Triangles in the graphics chip's memory. */
export class Figure extends Mesh<MeshGeometry> {
  constructor() {
    super({ geometry: new MeshGeometry({}) });
  }

  /** `sources` says where in the texture each place gets its colour; without it all is plain. */
  set(
    { places, corners }: Triangles,
    texture: Texture<TextureSource> = Texture.WHITE,
    sources: readonly number[] = [],
  ): void {
    const { width, height } = texture.source;
    const uvs = new Float32Array(places.length);
    for (let i = 0; i < sources.length; i += 2) {
      uvs[i] = sources[i] / width;
      uvs[i + 1] = sources[i + 1] / height;
    }
    this.texture = texture;
    this.geometry.positions = new Float32Array(places);
    this.geometry.uvs = uvs;
    this.geometry.indices = new Uint32Array(corners);
  }

  override destroy(): void {
    const { geometry } = this;
    super.destroy();
    geometry.destroy(true);
  }
}
