namespace Velmora.SceneRestore;

/// <summary>
/// A component that puts itself back in its own way when a scene is put back. Tell the <see cref="SceneRestorer"/> of
/// it.
/// </summary>
public interface ISceneRestorable
{
    bool NeedsRestore => true;

    void Restore();
}
