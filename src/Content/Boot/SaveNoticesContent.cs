/*
 * Puts an object that carries SaveNotices into the main scene.
 */
using Torvik.Boot;
using Torvik.Content.Town;

namespace Torvik.Content.Boot;

[Content]
public static class SaveNoticesContent
{
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Build() => new("Save Notices") { new SaveNotices() };
}
