using Torvik.Collectables;

namespace Torvik.Hero.Healing;

/// <summary>Gives back some health.</summary>
public sealed class HealCollectable : GenericCollectable
{
    /// <summary>True if it heals a number of points, not a part of the full health.</summary>
    public bool HealFlat { get; set; }

    public int FlatHealAmount { get; set; } = 50;

    /// <summary>The part of the full health in percent, 0 to 100.</summary>
    public float PercentHealAmount { get; set; } = 5;

    /// <summary>Can only be taken by a player who lacks health and hasn't fainted.</summary>
    protected override void OnPhysicsStep() =>
        Trigger.Enabled = !IsCollected && PlayerFacade.Instance is { Health: { IsFull: false, IsDead: false } };

    protected override void OnCollect()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        if (HealFlat)
            player.Health.Add(FlatHealAmount);
        else
            player.StatHandler.HealPercent(PercentHealAmount);
    }
}
