using Torvik.Items;

namespace Torvik.Luck;

/// <summary>The way in which things leave a chest.</summary>
public abstract class ChestRewardDropAnimationBase
{
    /// <summary>Throws all things; the chest waits until they have arrived.</summary>
    public abstract IEnumerator<Wait> DropAndAnimateItems(ChestRewardDropper chest, IReadOnlyList<Prize> prizes);
}
