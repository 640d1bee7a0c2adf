using Torvik.Hero;

namespace Torvik.Travel;

/// <summary>
/// Carries a player who stands in it for a while to another place. It waits there to bring him back, and then
/// disappears. If the player gets to the other place or back in another way, the portal comes along. The collider
/// beside it says how large it is.
/// </summary>
public sealed class Portal : TagTrigger
{
    private const float SecondsToTeleport = 2;
    private const float SecondsToClose = 2;

    private float _stood;
    private Vector3 _wayBack;
    private Vector3 _origin;

    public required Transform Destination { get; init; }

    /// <summary>The radius of the other place round its <see cref="Destination"/>.</summary>
    public float Reach { get; init; } = 9;

    /// <summary>
    /// Where the portal is at both ends, seen from the player who arrives. It has to be farther away than it is large.
    /// </summary>
    public Vector3 Offset { get; init; } = new(0, 0, 3);

    /// <summary>A light that grows brighter until the player is carried off.</summary>
    public PointLight? Lighting { get; init; }

    /// <summary>The greatest brightness of that light.</summary>
    public float Brightness { get; init; } = 10;

    /// <summary>True if the player is at the other place.</summary>
    [Runtime]
    public bool IsOnBonusLocation { get; private set; }

    /// <summary>Raised on the way there and on the way back.</summary>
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
