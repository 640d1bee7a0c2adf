using Torvik.Analytics;
using Torvik.Economy;

namespace Torvik.Hero.Healing;

/// <summary>The player's healing tea. A cup heals him fully; the next one has to draw first.</summary>
public sealed class TeaFlask : Component
{
    private PlayerFacade _player = null!;

    public required PotionUsageConfig Config { get; init; }

    /// <summary>The upgrade whose value is the part of the usual time that the next cup takes.</summary>
    public required UpgradeNode Patience { get; init; }

    /// <summary>Raised when a cup was emptied.</summary>
    public Signal OnDrunk { get; } = [];

    public int Cups => _player.HealthPotions.Value;

    /// <summary>Seconds from one cup to the next.</summary>
    public float Cooldown =>
        (NetworkRunner.Current is null ? Config.UseCooldown : Config.CooldownInMatches) * Patience.Value;

    /// <summary>Seconds until the next cup can be drunk.</summary>
    [Runtime]
    public float CooldownLeft { get; private set; }

    /// <returns>
    /// Whether a cup was drunk. Nobody can drink who lacks no health, has no cup, or has just emptied one.
    /// </returns>
    public bool Drink()
    {
        var health = _player.Health;
        if (CooldownLeft > 0 || Cups < 1 || health.IsDead || health.IsFull)
            return false;

        var tea = _player.HealthPotions;
        tea.Subtract(1);
        GameEvents.ElixirUsed(GameEvents.CurrentCave, GameEvents.CurrentArea, health.Percent);
        Analytics.Economy.VirtualCurrencyPayment("health", "other", health.MaxValue, 1, tea.Id);
        _player.StatHandler.HealFully();
        CooldownLeft = Cooldown;
        OnDrunk.Raise();
        return true;
    }

    protected override void OnCreate() => _player = Need<PlayerFacade>();

    protected override void OnFrame()
    {
        if (CooldownLeft > 0)
            CooldownLeft = MathF.Max(0, CooldownLeft - Time.Delta);
    }
}

public static class PlayerTea
{
    extension(PlayerFacade player)
    {
        public TeaFlask Tea => player.Get<TeaFlask>()!;
    }
}
