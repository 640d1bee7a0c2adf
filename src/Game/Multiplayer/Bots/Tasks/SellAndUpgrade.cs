/*
 * Only writes the shop's position into the shared target, without walking or selling; without a
 * shop it fails and leaves the old target.
 */
namespace Torvik.Multiplayer;

/// <summary>Chooses the shop.</summary>
public sealed class SellAndUpgrade : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    protected override TaskResult OnUpdate()
    {
        if (CoopMapShopHelper.Of(Bot) is not { } shop)
            return TaskResult.Failure;

        TargetPosition.Value = shop.ShopTransform.Position;
        return TaskResult.Success;
    }
}
