using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Machines;

/// <summary>
/// A spot on the floor that hurts now and then: spikes, steam, falling ice. The red ring of all announced blows shows
/// where and when, but enemies ignore it, so a player can lure them onto it. In a camp that is won it rests.
/// </summary>
public sealed class FloorTrap : MarkedTrap
{
    private const float NearEnough = 15;

    private static readonly uint Staff = Layers.Mask(WorldLayers.Enemies);

    private readonly List<IDetectable> _staffOnIt = [];
    private CombatZone? _camp;

    public float Radius { get; init; } = 1.7f;

    public Signal OnStrike { get; } = [];

    protected override AttackField MarkGround() =>
        AttackField.Show(this, AttackShape.Circle(Radius), Transform.Position);

    protected override void OnStart()
    {
        base.OnStart();
        _camp = CombatZone.At(Transform.Position);
    }

    protected override void OnFrame()
    {
        var isAtWork = IsPlayerWithin(NearEnough) && _camp.OrNull() is not { IsCompleted: true };
        if ((IsWarning || isAtWork) && PassFrame() is { } field)
            Strike(field);
    }

    private void Strike(AttackField field)
    {
        OnStrike.Raise();
        if (PlayerFacade.Instance is { } player)
        {
            field.Strike(HitFor(player));
            StrikeStaff(HitForStaff(player));
        }
        EndWarning();
    }

    private void StrikeStaff(HitInfo hit)
    {
        _staffOnIt.Clear();
        DetectorExtensions.Detect(Transform.Position, Radius, [], Staff, _staffOnIt);
        foreach (var clerk in _staffOnIt)
            clerk.GameObject.Hit(hit);
    }
}
