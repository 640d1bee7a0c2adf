/*
 * Guides a controller's steps: Play, for one, is ignored while Playing or Paused.
 */
namespace Oskel;

public enum AudioState
{
    NotInitialized,
    Playing,
    Paused,
    Finished,
}
