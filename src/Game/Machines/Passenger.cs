using Torvik.Hero;
using Torvik.Hero.Presence;

namespace Torvik.Machines;

/// <summary>
/// Lets a machine carry or throw the player. During that time no obstacle stops him, and he can't walk. If anything
/// else happens to him, or to the machine, he is let go at once.
/// </summary>
public sealed class Passenger : Component
{
    /// <summary>
    /// Numbers for a hop: the shortest time in seconds, the speed in world units a second, and the height for each unit
    /// of the way.
    /// </summary>
    private const float ShortestHop = .4f;
    private const float HopSpeed = 13;
    private const float HopRise = .2f;

    /// <summary>Degrees a second.</summary>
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

    /// <summary>Lets the player hop to a seat; a longer hop is higher.</summary>
    /// <inheritdoc cref="Leap"/>
    public bool Hop(Transform seat, Action landed)
    {
        var way = PlayerFacade.Instance is { } player ? Vector3.Distance(player.Transform.Position, seat.Position) : 0;
        return Leap(seat, MathF.Max(ShortestHop, way / HopSpeed), ShortestHop + way * HopRise, landed);
    }

    /// <summary>Throws the player to a seat, and keeps him there however the seat moves.</summary>
    /// <param name="height">The height of the arc over the straight way.</param>
    /// <returns>False if there is no player, or something else holds him.</returns>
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
        // Leaving a trigger would give him back the collider.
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

    /// <summary>
    /// Keeps a player who faints on board, or on the way there, at the seat until he is carried to bed.
    /// </summary>
    private static IEnumerator<Wait> CarryFainted(PlayerFacade player, Transform seat)
    {
        while (player.Exists() && player.Health.IsDead && seat.GameObject.Exists())
        {
            player.Transform.Position = player.Transform.Position.MoveTowards(seat.Position, HopSpeed * Time.Delta);
            yield return Wait.Frame;
        }
    }
}
