namespace Velmora.SceneRestore;

/// <summary>Whoever puts himself back in his own way when a scene is put back. Tell the <see cref="SceneRestorer"/>.</summary>
public interface ISceneRestorable
{
    bool NeedsRestore => true;

    void Restore();
}
