using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Machines;

/// <summary>
/// Water that bursts out of its mouth and runs along its front. It carries off everybody in its way, enemies too. A
/// lane shows beforehand where it will run. In a camp it comes only while the enemies there fight.
/// </summary>
public sealed class SurgeTrap : MarkedTrap
{
    private const float NearEnough = 26;

    /// <summary>Seconds in which the wave rises; later it takes the same time to run dry.</summary>
    private const float Rise = .25f;

    private static readonly uint People = Layers.Mask(WorldLayers.Enemies, PlayerFacade.BodyLayer);

    private readonly List<IDetectable> _found = [];
    private readonly HashSet<GameObject> _swept = [];
    private CombatZone? _camp;
    private float _runTime;

    public SurgeTrap() => (InactiveTime, WarningTime, DamagePercent) = (6, 1.5f, .08f);

    /// <summary>The wave that runs along the lane, on an object below this one that is inactive.</summary>
    public required GameObject Wave { get; init; }

    public float Length { get; init; } = 21;
    public float Width { get; init; } = 5;

    /// <summary>World units a second.</summary>
    public float Speed { get; init; } = 15;

    public float KnockBack { get; init; } = 24;

    public Signal OnSurge { get; } = [];

    protected override AttackField MarkGround() =>
        AttackField.Show(this, AttackShape.Lane(Length, Width), Transform.Position, striker: Transform);

    protected override void OnStart()
    {
        base.OnStart();
        _camp = CombatZone.At(Transform.Position + Transform.Forward * (Length / 2));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Wave.Active = false;
    }

    protected override void OnFrame()
    {
        if (Wave.Active)
            Run();
        else if (_camp.OrNull() is { CurrentState: not CombatZoneState.Active } || !IsPlayerWithin(NearEnough))
            EndWarning();
        else if (PassFrame() is not null)
            Burst();
    }

    private void Burst()
    {
        _runTime = 0;
        _swept.Clear();
        Wave.Transform.LocalPosition = default;
        Wave.Active = true;
        OnSurge.Raise();
    }

    private void Run()
    {
        _runTime += Time.Delta;
        var way = _runTime * Speed;
        var size = Math.Clamp(MathF.Min(_runTime, Length / Speed - _runTime) / Rise, .05f, 1);
        Wave.Transform.LocalPosition = new(0, 0, way);
        Wave.Transform.LocalScale = new(1, size, 1);
        Sweep();
        if (way < Length)
            return;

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

            var hit = one.GameObject == player.GameObject ? HitFor(player) : HitForStaff(player);
            one.GameObject.Hit(hit with { KnockBack = KnockBack });
        }
    }
}
