using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Machines;

/// <summary>
/// Water that bursts out of its mouth and runs along its front. It carries off whoever stands in its way, clerks too. A lane
/// shows beforehand where. In a camp it comes only while that fights.
/// </summary>
public sealed class SurgeTrap : Component
{
    private const float NearEnough = 26;

    /// <summary>To clerks it is as good as so many blows of the player's weapon.</summary>
    private const int BlowsWorth = 3;

    /// <summary>Seconds in which the wave rises, and in which it runs dry.</summary>
    private const float Rise = .25f;

    private static readonly uint People = Layers.Mask(WorldLayers.Enemies, PlayerFacade.BodyLayer);

    private readonly List<IDetectable> _found = [];
    private readonly HashSet<GameObject> _swept = [];
    private AttackField? _lane;
    private CombatZone? _camp;
    private float _time;

    /// <summary>What runs along the lane, on an object below this one that is inactive.</summary>
    public required GameObject Wave { get; init; }

    public float Length { get; init; } = 21;
    public float Width { get; init; } = 5;

    /// <summary>World units a second.</summary>
    public float Speed { get; init; } = 15;

    /// <summary>Seconds from one wave to the next warning.</summary>
    public float InactiveTime { get; init; } = 6;

    /// <summary>Seconds for which it warns.</summary>
    public float WarningTime { get; init; } = 1.5f;

    /// <summary>Seconds by which its first warning comes later, so that several take turns.</summary>
    public float StartingDelay { get; init; }

    /// <summary>The part of the full health that it takes.</summary>
    public float DamagePercent { get; init; } = .08f;

    public float KnockBack { get; init; } = 24;

    public Signal OnWarning { get; } = [];
    public Signal OnSurge { get; } = [];

    private bool IsPlayerNear =>
        PlayerFacade.Instance is { } player
        && Vectors.FlatDistance(player.Transform.Position, Transform.Position) < NearEnough;

    protected override void OnEnable()
    {
        base.OnEnable();
        _time = -StartingDelay;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _camp = CombatZone.At(Transform.Position + Transform.Forward * (Length / 2));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        EndWarning();
        Wave.Active = false;
    }

    protected override void OnFrame()
    {
        if (Wave.Active)
        {
            Run();
            return;
        }
        if (_camp.OrNull() is { CurrentState: not CombatZoneState.Active } || !IsPlayerNear)
        {
            EndWarning();
            return;
        }
        _time += Time.Delta;
        if (_lane is null && _time >= InactiveTime)
        {
            _time = 0;
            _lane = AttackField.Show(this, AttackShape.Lane(Length, Width), Transform.Position, striker: Transform);
            OnWarning.Raise();
        }
        if (_lane is null)
            return;

        _lane.Filled = MathF.Min(.99f, _time / WarningTime);
        if (_time >= WarningTime)
            Burst();
    }

    private void Burst()
    {
        _time = 0;
        _swept.Clear();
        Wave.Transform.LocalPosition = default;
        Wave.Active = true;
        OnSurge.Raise();
    }

    private void Run()
    {
        _time += Time.Delta;
        var way = _time * Speed;
        var size = Math.Clamp(MathF.Min(_time, Length / Speed - _time) / Rise, .05f, 1);
        Wave.Transform.LocalPosition = new(0, 0, way);
        Wave.Transform.LocalScale = new(1, size, 1);
        Sweep();
        if (way < Length)
            return;

        _time = 0;
        Wave.Active = false;
        EndWarning();
    }

    private void Sweep()
    {
        const float Depth = 1.8f;

        if (PlayerFacade.Instance is not { } player)
            return;

        _found.Clear();
        DetectorExtensions.Detect(Wave.Transform.Position, Width, [], People, _found);
        foreach (var one in _found)
        {
            var place = Wave.Transform.ToLocalPoint(one.GameObject.Transform.Position);
            if (MathF.Abs(place.X) > Width / 2 || MathF.Abs(place.Z) > Depth || !_swept.Add(one.GameObject))
                continue;

            var isPlayer = one.GameObject == player.GameObject;
            one.GameObject.Hit(
                new HitInfo
                {
                    Amount = isPlayer
                        ? player.Health.PartOf(DamagePercent)
                        : player.Attack.Combat.TotalDamage * BlowsWorth,
                    KnockBack = KnockBack,
                    Source = GameObject,
                }
            );
        }
    }

    private void EndWarning()
    {
        _lane.OrNull()?.HideFor(this);
        _lane = null;
    }
}
