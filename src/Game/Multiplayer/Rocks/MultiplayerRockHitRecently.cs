using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Remembers for a moment who has struck the rock, for its guards.</summary>
public sealed class MultiplayerRockHitRecently : Component
{
    private const float Duration = 3;

    private Transform? _lastHitSource;
    private float _timer;

    [Runtime]
    public bool HaveBeenHitRecently { get; private set; }

    /// <returns>Null if nobody has struck it, or the digger is gone.</returns>
    public IDetectable? GetLastHitDetectableSource() => _lastHitSource.OrNull()?.GameObject.Get<IDetectable>();

    public void UpdateHitSource(Transform source) => (_lastHitSource, _timer, HaveBeenHitRecently) = (source, 0, true);

    protected override void OnFrame()
    {
        if (HaveBeenHitRecently && (_timer += Time.Delta) >= Duration)
            HaveBeenHitRecently = false;
    }
}
