using Torvik.Hero;

namespace Torvik.Economy;

public enum MilestoneRewardType
{
    /// <summary>The thing looks finer from now on. The code that draws it asks for the milestone.</summary>
    AppearanceChange,
    CurrencyReward,

    /// <summary>Whatever <see cref="MilestoneRewardConfig.OnCustomReward"/> does.</summary>
    Custom,
}

/// <summary>The reward of a milestone, and how it is celebrated.</summary>
public sealed class MilestoneRewardConfig : ConfigAsset
{
    public MilestoneRewardType RewardType { get; set; }

    public CurrencyNode? CurrencyReward { get; set; }

    public int CurrencyAmount { get; set; }

    public Signal OnCustomReward { get; set; } = [];

    /// <summary>The ceremony; null for none.</summary>
    public UpgradeRewardConfig? RewardConfig { get; set; }

    public void ApplyReward()
    {
        if (RewardType == MilestoneRewardType.Custom)
            OnCustomReward.Raise();
        if (RewardType != MilestoneRewardType.CurrencyReward || CurrencyReward is not { } currency)
            return;

        if (PlayerFacade.Instance is { } player)
            currency.AddWithAnimation(CurrencyAmount, player.Transform.Position);
        else
            currency.Add(CurrencyAmount);
    }
}
