namespace Torvik.Minimap;

/// <summary>A place that the map shows while this component is enabled.</summary>
public abstract class MinimapMarker : Component
{
    private static readonly PerGame<List<MinimapMarker>> Known = new(static () => new(32));

    /// <summary>All markers that are enabled.</summary>
    public static IReadOnlyList<MinimapMarker> Markers => Known.Value;

    /// <summary>The place; null for the marker's own.</summary>
    public Transform? TargetPoint { get; set; }

    public event Action? Disabled;

    /// <summary>The offset from the place to its icon, in world units.</summary>
    public abstract Vector3 Offset { get; }

    public Vector3 Position => (TargetPoint.OrNull() ?? Transform).Position + Offset;

    protected override void OnEnable() => Known.Value.Add(this);

    protected override void OnDisable()
    {
        Known.Value.Remove(this);
        Disabled?.Invoke();
    }
}
