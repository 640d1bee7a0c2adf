using Torvik.Hero;

namespace Torvik.Economy;

public enum MilestoneRewardType
{
    /// <summary>It looks finer from now on: whoever draws it asks for the milestone.</summary>
    AppearanceChange,
    CurrencyReward,

    /// <summary>Whatever <see cref="MilestoneRewardConfig.OnCustomReward"/> does.</summary>
    Custom,
}

/// <summary>What a milestone brings, and how it is celebrated.</summary>
public sealed class MilestoneRewardConfig : ConfigAsset
{
    public MilestoneRewardType RewardType { get; set; }

    public CurrencyNode? CurrencyReward { get; set; }

    public int CurrencyAmount { get; set; }

    public Signal OnCustomReward { get; set; } = [];

    /// <summary>Null passes without a ceremony.</summary>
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
