using Torvik.Items;

namespace Torvik.Luck;

/// <summary>Throws everything at once, so that it falls all round the chest.</summary>
public sealed class ChestRewardDropClassicAnimation : ChestRewardDropAnimationBase
{
    public float DropDistance { get; init; } = 3.2f;

    /// <summary>Seconds within which all things leave.</summary>
    public float Spread { get; init; } = 1;

    public override IEnumerator<Wait> DropAndAnimateItems(ChestRewardDropper chest, IReadOnlyList<Prize> prizes)
    {
        chest.Announce(Rarity.Common);
        var first = Dice.Range(0, 360);
        for (var i = 0; i < prizes.Count; i++)
            chest.Throw(prizes[i], DropDistance, first + i * 360f / prizes.Count, Dice.Range(0, Spread));
        yield return Wait.Seconds(Spread);
    }
}
