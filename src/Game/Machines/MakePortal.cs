using Torvik.Hero;
using Torvik.StandingStill;

namespace Torvik.Machines;

/// <summary>
/// A portal that opens over the player, wherever he is, pulls him in and puts him down elsewhere. It belongs beside a
/// <see cref="Passenger"/>.
/// </summary>
public sealed class MakePortal : MonoSingleton<MakePortal>
{
    private const float SecondsBetween = 3;
    private const float SecondsToDrawIn = 1;
    private const float SecondsToSetDown = .3f;

    /// <summary>The part of his size to which the player shrinks.</summary>
    private const float Smallest = .05f;

    private static readonly Vector3 Above = new(0, 3, 0);

    private Passenger _passenger = null!;
    private double _blockedUntil;
    private PlayerFacade? _player;
    private bool _hasArrived;
    private Vector3 _size;
    private Tween _growth;

    /// <summary>The portal that is seen, below this object.</summary>
    public required GameObject Look { get; init; }

    /// <summary>Raised when the player has just come out at the other end.</summary>
    public Signal OnTeleport { get; } = [];

    /// <param name="position">The place where he is put down.</param>
    /// <returns>False if the last one was too short a time ago, or something else holds the player.</returns>
    public bool Portal(Vector3 position)
    {
        if (Time.Now < _blockedUntil || PlayerFacade.Instance is not { } player)
            return false;

        Transform.Position = player.Transform.Position + Above;
        if (!_passenger.Leap(Transform, SecondsToDrawIn, height: 0, landed: () => SetDown(player, position)))
            return false;

        BlockPortal();
        (_player, _hasArrived, _size) = (player, false, player.Transform.LocalScale);
        Look.Active = true;
        _growth = player.Transform.ScaleTo(_size * Smallest, SecondsToDrawIn).SetEase(Ease.InQuad);
        return true;
    }

    /// <summary>Keeps the portal from opening for a while.</summary>
    public void BlockPortal() => _blockedUntil = Time.Now + SecondsBetween;

    protected override void OnCreate()
    {
        base.OnCreate();
        _passenger = Need<Passenger>();
        Look.Active = false;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (_player is null || _passenger.IsAboard || _hasArrived && _growth.IsAlive())
            return;

        // A player who faints on the way there sinks back to where he was.
        if (!_hasArrived)
            Transform.Position -= Above;
        Close();
    }

    private void SetDown(PlayerFacade player, Vector3 position)
    {
        _passenger.Release();
        PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
        player.Warp(position);
        player.OnPortalEnter();
        Transform.Position = position + Above;
        _hasArrived = true;
        _growth.Kill();
        _growth = player.Transform.ScaleTo(_size, SecondsToSetDown);
        OnTeleport.Raise();
    }

    private void Close()
    {
        _growth.Kill();
        if (_player.Exists())
            _player.Transform.LocalScale = _size;
        _player = null;
        Look.Active = false;
    }
}
