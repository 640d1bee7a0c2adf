using Torvik.Hero;
using Torvik.Hero.Presence;

namespace Torvik.Machines;

/// <summary>
/// Lets a machine carry or throw the player. Meanwhile nothing is in its way and it can't walk; whatever else happens to
/// it, or to the machine, lets it go at once.
/// </summary>
public sealed class Passenger : Component
{
    /// <summary>Seconds, and about the height.</summary>
    private const float ShortestHop = .4f;
    private const float HopSpeed = 13;
    private const float HopRise = .2f;

    /// <summary>Degrees in a second.</summary>
    private const float TurnSpeed = 900;

    private PlayerFacade? _player;
    private VolumesAround? _volumes;
    private Transform _seat = null!;
    private Vector3 _from;
    private Quaternion _facing;
    private float _elapsed;
    private float _duration;
    private float _height;
    private Action? _landed;

    public bool IsAboard => _player.Exists();

    /// <summary>Lets the player hop there, the higher the farther.</summary>
    /// <inheritdoc cref="Leap"/>
    public bool Hop(Transform seat, Action landed)
    {
        var way = PlayerFacade.Instance is { } player ? Vector3.Distance(player.Transform.Position, seat.Position) : 0;
        return Leap(seat, MathF.Max(ShortestHop, way / HopSpeed), ShortestHop + way * HopRise, landed);
    }

    /// <summary>Throws the player there, and keeps it there however the place moves.</summary>
    /// <param name="height">The height of the arc, over the straight way.</param>
    /// <returns>False when there is nobody to throw, or something else holds the player.</returns>
    public bool Leap(Transform seat, float duration, float height, Action? landed = null)
    {
        if (!IsAboard && !Take())
            return false;

        (_seat, _from, _elapsed) = (seat, _player!.Transform.Position, 0);
        (_duration, _height, _landed) = (duration, height, landed);
        var way = (seat.Position - _from).Flat();
        _facing = way.LengthSquared() > .01f ? Angles.Look(way) : _player.Transform.Rotation;
        _player.Animator.ToggleFlight(true);
        return true;
    }

    public void Release()
    {
        if (_player.Exists())
        {
            _player.Control.Unlock(this);
            _player.Animator.ToggleFlight(false);
            _player.Movement.ResetMotion();
            _player.Movement.EnableCharacterController();
            _volumes?.Leave();
            _player.Arrive();
        }
        _player = null;
        _landed = null;
    }

    protected override void OnLateFrame()
    {
        if (!_player.Exists())
            return;

        if (_player.Health.IsDead)
        {
            Run(CarryFainted(_player, _seat));
            Release();
            return;
        }
        _volumes?.Leave();
        // Leaving a place gives it back.
        _player.Movement.DisableCharacterController();
        _elapsed += Time.Delta;
        var part = MathF.Min(1, _elapsed / _duration);
        var arc = new Vector3(0, MathF.Sin(part * MathF.PI) * _height, 0);
        _player.Transform.Position = Vector3.Lerp(_from, _seat.Position, part) + arc;
        if (part < 1)
            _player.Transform.Rotation = Angles.Towards(_player.Transform.Rotation, _facing, TurnSpeed * Time.Delta);
        if (part < 1 || _landed is not { } landed)
            return;

        _landed = null;
        _player.Animator.ToggleFlight(false);
        landed();
    }

    protected override void OnDisable() => Release();

    private bool Take()
    {
        if (PlayerFacade.Instance is not { Control.IsLocked: false, Health.IsDead: false } player)
            return false;

        _player = player;
        _volumes = new VolumesAround(player);
        player.Control.Lock(this);
        player.Movement.ResetMotion();
        player.Movement.DisableCharacterController();
        return true;
    }

    /// <summary>Whoever faints on board, or on the way there, lies there until he is carried to bed.</summary>
    private static IEnumerator<Wait> CarryFainted(PlayerFacade player, Transform seat)
    {
        while (player.Exists() && player.Health.IsDead && seat.GameObject.Exists())
        {
            player.Transform.Position = player.Transform.Position.MoveTowards(seat.Position, HopSpeed * Time.Delta);
            yield return Wait.Frame;
        }
    }
}
