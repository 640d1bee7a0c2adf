using Torvik.Collectables;

namespace Torvik.Hero.Healing;

/// <summary>Gives back some health.</summary>
public sealed class HealCollectable : GenericCollectable
{
    /// <summary>Whether it heals points, not a share.</summary>
    public bool HealFlat { get; set; }

    public int FlatHealAmount { get; set; } = 50;

    /// <summary>Of the full health, 0 to 100.</summary>
    public float PercentHealAmount { get; set; } = 5;

    /// <summary>It waits for whoever lacks something and can eat.</summary>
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
