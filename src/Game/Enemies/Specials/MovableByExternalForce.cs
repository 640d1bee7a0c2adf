using Torvik.Combat;
using Torvik.Combat.Forces;
using Torvik.Places;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Falls down, lies about, and goes wherever forces carry it. If it is carried fast, it hurts the player whom it meets,
/// and breaks; at walls it breaks, too. It comes out of a pool and goes back by itself.
/// </summary>
public sealed class MovableByExternalForce : BaseExternalForceManager
{
    private const float Gravity = 30;

    /// <summary>The speed from which on it does harm, in world units a second.</summary>
    private const float HarmfulSpeed = 1;
    private const float SecondsAfterEnd = .8f;

    private static readonly uint Walls = Layers.Mask(WorldLayers.Walls);

    private readonly Action<HitInfo> _break;
    private HitTrigger _trigger = null!;
    private HitInfo _hit;
    private Vector3 _size;
    private float _floor;
    private float _fall;
    private float _left;
    private bool _isHarmful;
    private bool _isAtWall;
    private int _blows;

    public MovableByExternalForce() => _break = _ => Break();

    /// <summary>The pool that it belongs to.</summary>
    public required PoolData Pool { get; init; }

    /// <summary>The body that is seen while it is whole.</summary>
    public required GameObject Body { get; init; }

    /// <summary>Seconds for which it lies about.</summary>
    public float Lifetime { get; init; } = 12;

    /// <summary>How many times it can be carried against a wall until it breaks.</summary>
    public int Strength { get; init; } = 1;

    public Signal OnLanded { get; } = [];
    public Signal OnBroken { get; } = [];

    [Runtime]
    public bool IsWhole { get; private set; }

    /// <param name="floor">The height at which it comes to rest.</param>
    /// <param name="hit">The blow for everybody who is in its way.</param>
    public void Drop(float floor, HitInfo hit)
    {
        (_floor, _hit, _fall, _left) = (floor, hit with { Source = GameObject, Thrower = hit.Source }, 0, Lifetime);
        (IsWhole, _isHarmful, _isAtWall, _blows) = (true, false, false, 0);
        Body.Transform.LocalScale = _size;
        Body.Active = true;
    }

    /// <summary>Lets it shrink to nothing, without a sound.</summary>
    public void Vanish(float seconds)
    {
        End();
        Body.Transform.ScaleTo(.01f, seconds).OnComplete(() => Body.Active = false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _size = Body.Transform.LocalScale;
        _trigger = Need<HitTrigger>();
        _trigger.Hit += _break;
    }

    protected override void OnDestroy() => _trigger.Hit -= _break;

    protected override void ForceUpdate(Vector3 force)
    {
        if (!IsWhole)
            return;

        var way = force.Flat() * Time.FixedDelta;
        if (way != default)
            Slide(way);
        if (!IsWhole)
            return;

        Fall();
        Arm(force.Length() > HarmfulSpeed);
        _left -= Time.FixedDelta;
        if (_left <= 0)
            Vanish(.3f);
    }

    private void Slide(Vector3 way)
    {
        // A thing that is pressed against a wall, now harder, now less hard, counts as meeting it once.
        const float Room = .5f;

        var wasAtWall = _isAtWall;
        var reach = way.Length() + (wasAtWall ? Room : 0);
        _isAtWall = Game.Current.Physics.Ray(Transform.Position, way, reach, Walls) is not null;
        if (!_isAtWall)
            Transform.Position += way;
        else if (!wasAtWall && ++_blows >= Strength)
            Break();
    }

    private void Fall()
    {
        if (Transform.Position.Y <= _floor)
            return;

        _fall += Gravity * Time.FixedDelta;
        var height = Transform.Position.Y - _fall * Time.FixedDelta;
        Transform.Position = Transform.Position with { Y = MathF.Max(_floor, height) };
        if (height <= _floor)
            OnLanded.Raise();
    }

    private void Arm(bool isHarmful)
    {
        if (_isHarmful == isHarmful)
            return;

        _isHarmful = isHarmful;
        if (isHarmful)
            _trigger.ActivateWithNoTimeLimit(_hit);
        else
            _trigger.Deactivate();
    }

    private void Break()
    {
        if (!IsWhole)
            return;

        Body.Active = false;
        OnBroken.Raise();
        End();
    }

    private void End()
    {
        IsWhole = false;
        _trigger.Deactivate();
        Later(SecondsAfterEnd, () => Pools.TryReturn(Pool, GameObject));
    }
}
