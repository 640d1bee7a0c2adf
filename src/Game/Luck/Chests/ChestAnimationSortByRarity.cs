using Torvik.Items;

namespace Torvik.Luck;

/// <summary>Throws common things first and near, the rarest last and far, in the light of their rarity.</summary>
public class ChestAnimationSortByRarity : ChestRewardDropAnimationBase
{
    private const float DelayBetweenRarities = .45f;

    /// <summary>Degrees in front of the chest over which the things of a rarity are spread.</summary>
    public float DropAngle { get; init; } = 135;

    public float StartingDropDistance { get; init; } = 3.2f;
    public float DistanceIncreaseByRarity { get; init; } = 1.3f;

    /// <summary>Seconds between two things; 0 throws all of a rarity at once.</summary>
    public float DelayBetweenDrops { get; init; } = .12f;

    /// <summary>True if a chest that is larger than usual shrinks as it empties.</summary>
    public bool ScaleChestDown { get; init; }

    public override IEnumerator<Wait> DropAndAnimateItems(ChestRewardDropper chest, IReadOnlyList<Prize> prizes)
    {
        var distance = StartingDropDistance;
        var step = (chest.Transform.LocalScale.X - 1) / prizes.Count;
        foreach (
            var group in prizes.GroupBy(static prize => prize.Rarity ?? Rarity.Common).OrderBy(static one => one.Key)
        )
        {
            if (group.Key > Rarity.Common)
                distance += DistanceIncreaseByRarity;
            chest.Announce(group.Key);
            var (i, sector) = (0, DropAngle / group.Count());
            foreach (var prize in group)
            {
                chest.Throw(prize, distance, GetSide(i) + sector * (i + .5f) - DropAngle / 2);
                i++;
                if (ScaleChestDown)
                    chest.Transform.LocalScale -= new Vector3(step);
                if (DelayBetweenDrops > 0)
                    yield return Wait.Seconds(DelayBetweenDrops);
            }
            yield return Wait.Seconds(DelayBetweenRarities);
        }
    }

    /// <returns>Degrees from straight ahead, round which a thing falls.</returns>
    protected virtual float GetSide(int thing) => 0;
}

/// <summary>The same to the left and to the right in turn, for a wheel with only its player in front of it.</summary>
public sealed class BonusCaveWheelDropAnimation : ChestAnimationSortByRarity
{
    protected override float GetSide(int thing) => thing % 2 == 0 ? -90 : 90;
}
