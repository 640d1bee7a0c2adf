/*
 * Puts an object that carries RefusedSaves into the main scene.
 */
using Torvik.Boot;
using Torvik.Content.Town;

namespace Torvik.Content.Boot;

[Content]
public static class SaveNotice
{
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Build() => new("Save Notice") { new RefusedSaves() };
}
