using Torvik.Hero;

namespace Torvik.Travel;

/// <summary>
/// Takes whoever stands in it for a while to another place, and waits there to bring him back. Then it is gone. Whoever comes
/// to either end by another way finds it there. The collider beside it says how large it is.
/// </summary>
public sealed class Portal : TagTrigger
{
    private const float SecondsToTeleport = 2;
    private const float SecondsToClose = 2;

    private float _stood;
    private Vector3 _wayBack;
    private Vector3 _origin;

    public required Transform Destination { get; init; }

    /// <summary>Of the place there, from <see cref="Destination"/> on.</summary>
    public float Reach { get; init; } = 9;

    /// <summary>Where it stands at both ends, seen from whoever arrives: further off than it is large.</summary>
    public Vector3 Offset { get; init; } = new(0, 0, 3);

    /// <summary>Grows brighter until it happens.</summary>
    public PointLight? Lighting { get; init; }

    /// <summary>The brightness of that light in the end.</summary>
    public float Brightness { get; init; } = 10;

    /// <summary>The player is at the other place.</summary>
    [Runtime]
    public bool IsOnBonusLocation { get; private set; }

    /// <summary>Raised on the way there, and on the way back.</summary>
    public Signal OnTeleport { get; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        _origin = Transform.Position;
        _wayBack = _origin - Offset;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var isStanding = IsInside && PlayerFacade.Instance is { Control.IsLocked: false, Health.IsDead: false };
        _stood = Math.Max(0, _stood + (isStanding ? Time.Delta : -Time.Delta));
        Lighting.OrNull()?.Intensity = Brightness * _stood / SecondsToTeleport;
        if (isStanding && _stood >= SecondsToTeleport)
            Teleport(PlayerFacade.Instance!);
        else if (PlayerFacade.Instance is { } player && IsThere(player.Transform.Position) != IsOnBonusLocation)
        {
            IsOnBonusLocation = !IsOnBonusLocation;
            Transform.Position = IsOnBonusLocation ? Destination.Position + Offset : _origin;
        }
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        _stood = 0;
    }

    private bool IsThere(Vector3 player) => Vectors.FlatDistance(player, Destination.Position) < Reach;

    private void Teleport(PlayerFacade player)
    {
        _stood = 0;
        var place = IsOnBonusLocation ? _wayBack : Destination.Position;
        _wayBack = player.Transform.Position;
        player.Warp(place);
        player.OnPortalEnter();
        Transform.Position = place + Offset;
        IsOnBonusLocation = !IsOnBonusLocation;
        OnTeleport.Raise();
        if (IsOnBonusLocation)
            return;

        Enabled = false;
        Later(SecondsToClose, GameObject.Destroy);
    }
}
