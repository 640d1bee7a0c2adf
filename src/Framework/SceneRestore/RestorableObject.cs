namespace Velmora.SceneRestore;

/// <summary>Marks an object that the <see cref="SceneRestorer"/> puts back to where it was.</summary>
public abstract class RestorableObject : Component
{
    private Transform? _snapshotParent;
    private TransformUtils.TransformData _snapshot;
    private bool _hasSnapshot;

    public virtual void CaptureSnapshot()
    {
        (_snapshotParent, _snapshot) = (Transform.Parent, Transform.Save(Space.Self));
        _hasSnapshot = true;
    }

    public void ApplySnapshot()
    {
        if (!_hasSnapshot)
        {
            GameLog.Current.Warning(
                $"[{GetType().Name}] ApplySnapshot called but no snapshot exists. {GameObject.Path}"
            );
            return;
        }
        PutBack(_snapshot);
    }

    private protected virtual void PutBack(in TransformUtils.TransformData snapshot)
    {
        // An object can't go back to a parent that was destroyed.
        if (_snapshotParent is not null && !_snapshotParent.Exists())
            return;
        Transform.SetParent(_snapshotParent, keepWorld: false);
        Transform.Load(snapshot, Space.Self);
    }
}

public sealed class TransformRestorable : RestorableObject;
