namespace Engine;

/// <summary>
/// Brings the trees of a new scene to life: all components are created, in pieces, before the first is enabled.
/// </summary>
internal sealed class SceneEntry
{
    private readonly ComponentBatch _batch = new();
    private int _created;

    public SceneEntry(Scene scene, List<GameObject> roots)
    {
        foreach (var root in roots)
            scene.Join(root);
        foreach (var root in roots)
            Activation.Mark(root, _batch);
        _batch.Sort();
        foreach (var component in _batch.AsSpan())
            component.Life |= Life.Waiting;
    }

    public float Progress => _batch.Count == 0 ? 1 : (float)_created / _batch.Count;

    /// <returns>Whether all are created.</returns>
    public bool Create(int count)
    {
        int end = Math.Min(_created + count, _batch.Count);
        while (_created < end)
            Activation.Create(_batch[_created++]);
        return _created == _batch.Count;
    }

    /// <summary>Creates what is left, then enables all.</summary>
    public void Enable()
    {
        Create(_batch.Count);
        foreach (var component in _batch.AsSpan())
            component.Life &= ~Life.Waiting;
        foreach (var component in _batch.AsSpan())
            Activation.Refresh(component);
    }
}
