using Torvik.Places;

namespace Torvik.Mining;

/// <summary>
/// Knows whether there are still rocks round its place. While it is enabled, it reports when the last one is gone.
/// </summary>
public sealed class MineableDetector : Component
{
    private const float SecondsBetweenLooks = .3f;

    private readonly List<Collider> _rocks = [];
    private bool _wasClear;

    /// <summary>World units.</summary>
    public float Radius { get; init; } = 1.7f;

    public Signal Cleared { get; } = [];

    public bool IsClear
    {
        get
        {
            Game.Current.Physics.Overlap(
                Transform.Position + Vector3.UnitY,
                Radius,
                _rocks,
                Layers.Mask(WorldLayers.Rocks)
            );
            return _rocks.Count == 0;
        }
    }

    protected override void OnEnable()
    {
        _wasClear = false;
        Every(SecondsBetweenLooks, Look);
    }

    protected override void OnDisable() => CancelCalls();

    private void Look()
    {
        var isClear = IsClear;
        if (isClear && !_wasClear)
            Cleared.Raise();
        _wasClear = isClear;
    }
}
