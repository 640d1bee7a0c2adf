namespace Torvik.Manipulators;

/// <summary>A component that works only in frames in which its object is seen, to save time.</summary>
public abstract class InFrustumUpdater : Component
{
    private IReadOnlyList<MeshRenderer> _renderers = [];

    /// <summary>True if its object is seen. An object without a model always counts as seen.</summary>
    public bool IsInFrustum
    {
        get
        {
            for (var i = 0; i < _renderers.Count; i++)
                if (_renderers[i].Exists() && _renderers[i].IsSeen)
                    return true;
            return _renderers.Count == 0;
        }
    }

    protected override void OnEnable() => _renderers = GetAllInChildren<MeshRenderer>(inactive: true);

    protected override void OnFrame()
    {
        if (IsInFrustum)
            Action();
    }

    protected abstract void Action();
}
