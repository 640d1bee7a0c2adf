namespace Velmora;

/// <summary>
/// Moves its object under another one when it starts, wherever it was authored. Or it only keeps the object's place
/// there, without turning it along.
/// </summary>
public sealed class ParentChanger : Component
{
    private Vector3 _startLocalPos;

    /// <summary>The new parent; null leaves everything as it is.</summary>
    public Transform? OnStartTransformParent { get; set; }

    public bool TrackParentPosition { get; set; }

    protected override void OnStart()
    {
        if (OnStartTransformParent.OrNull() is not { } parent)
            Enabled = false;
        else if (TrackParentPosition)
            _startLocalPos = parent.ToLocalPoint(Transform.Position);
        else
            Transform.SetParent(parent);
    }

    protected override void OnFrame()
    {
        if (TrackParentPosition && OnStartTransformParent.Exists())
            Transform.Position = OnStartTransformParent.ToWorldPoint(_startLocalPos);
    }
}
