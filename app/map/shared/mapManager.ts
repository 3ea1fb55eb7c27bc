import type { LngLat } from '../../core/utils/geodesy';
import { createObservable } from '../../core/utils/observable';
import type { CameraHandle } from '../../platform/views/MapView.types';
import { getCountryPolygonPadding } from './getBound';

/** What the next map starts with, and the place that was picked on the last one. */
interface MapView {
  zoom: number;
  position?: LngLat;
  address: string;
  placeId: string;
  searchLocationString: string;
  cameraRef?: CameraHandle;
}

/** Where a map looks that knows of no place: at the inhabited world. */
export const world = { center: [10, 25] as LngLat, zoomLevel: 1 };

const startView: MapView = { zoom: 10, address: '', placeId: '', searchLocationString: '' };
const fitDuration = 2000;

/** Where the application's maps look. Lives as long as the application and is never stored. */
class MapManager {
  private readonly view = createObservable(startView);
  private latestPick = 0;
  private readonly listeners = new Set<() => void>();

  get zoom(): number {
    return this.view.get().zoom;
  }
  get position(): LngLat | undefined {
    return this.view.get().position;
  }
  get address(): string {
    return this.view.get().address;
  }
  get placeId(): string {
    return this.view.get().placeId;
  }
  get searchLocationString(): string {
    return this.view.get().searchLocationString;
  }
  get cameraRef(): CameraHandle | undefined {
    return this.view.get().cameraRef;
  }

  setZoom(zoom: number): void {
    this.change({ zoom });
  }
  setPosition(position?: LngLat): void {
    this.change({ position });
  }
  setAddress(address: string): void {
    this.change({ address });
  }
  setPlaceId(placeId: string): void {
    this.change({ placeId });
  }
  setSearchLocationString(searchLocationString: string): void {
    this.change({ searchLocationString });
  }
  /** A map that goes away hands over nothing, and the camera of the next one must stay. */
  setCameraRef(cameraRef?: CameraHandle | null): void {
    if (cameraRef) this.change({ cameraRef });
  }

  fitBounds(corners: [LngLat, LngLat]): void {
    this.cameraRef?.fitBox(corners, getCountryPolygonPadding(corners), fitDuration);
  }

  mapFullyRendered(): void {
    [...this.listeners].forEach((listener) => listener());
  }
  addListenerOnMapCompletion(listener: () => void): void {
    this.listeners.add(listener);
  }
  removeListenerOnMapCompletion(listener: () => void): void {
    this.listeners.delete(listener);
  }

  /** Tells of every change until the returned function is called. */
  subscribe = this.view.subscribe;

  /**
   * A place is about to be looked up. Returns whether it still counts: a newer one takes its place, and a reset leaves
   * none.
   */
  startPick(): () => boolean {
    this.latestPick += 1;
    const pick = this.latestPick;
    return () => pick === this.latestPick;
  }

  /** The listeners stay. */
  reset(): void {
    this.latestPick += 1;
    this.view.set(startView);
  }

  private change(part: Partial<MapView>): void {
    this.view.set({ ...this.view.get(), ...part });
  }
}

export const mapManager = new MapManager();
