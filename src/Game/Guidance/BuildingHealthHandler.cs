using Oskel;

namespace Torvik.Guidance;

/// <summary>
/// Planks across a door that fall one by one, to show the progress. The first of them stays until the end.
/// </summary>
public sealed class BuildingHealthHandler : Component
{
    private const float FallSeconds = .5f;

    /// <summary>Degrees by which a plank turns as it falls.</summary>
    private const float Tumble = 70;
    private const float Shake = .8f;

    private int _last;

    /// <summary>The planks. Each has its origin in its own middle, on the same ground as the door.</summary>
    public required IReadOnlyList<GameObject> Planks { get; init; }

    /// <summary>A highlight that is shown until only one plank is left.</summary>
    public required GameObject Highlight { get; init; }

    public required OskelSoundSourceCompatibilityWrapper Sound { get; init; }

    /// <summary>The number of planks that have fallen.</summary>
    public int Fallen => Planks.Count - 1 - _last;

    /// <summary>Lets the next plank fall, unless it is the last one.</summary>
    public void TurnOff()
    {
        if (_last < 1)
            return;
        Fall(_last--);
        Highlight.Active = _last > 0;
    }

    /// <summary>Lets the door break.</summary>
    public void Break()
    {
        for (; _last >= 0; _last--)
            Fall(_last);
        Highlight.Active = false;
    }

    protected override void OnCreate() => _last = Planks.Count - 1;

    private void Fall(int index)
    {
        var plank = Planks[index];
        var way = plank.Transform;
        var tumble = new Vector3(Tumble, 0, index % 2 == 0 ? Tumble : -Tumble);
        way.LocalRotateTo(way.LocalAngles + tumble, FallSeconds).SetEase(Ease.InQuad);
        way.LocalMoveTo(way.LocalPosition.Flat() + Vector3.UnitZ, FallSeconds)
            .SetEase(Ease.InQuad)
            .OnComplete(() => way.ScaleTo(0, FallSeconds).SetDelay(1).OnComplete(() => plank.Active = false));
        Sound.PlaySound();
        CameraRig.Main?.Shake(Shake, .2f);
    }
}
