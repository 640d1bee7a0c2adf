using Torvik.Caves;
using Torvik.Hero;
using Torvik.Town;

namespace Torvik.Guidance;

/// <summary>
/// Lets whoever has never sold anything begin behind this door, where the first rocks glow, unless there is no more room
/// in the backpack. It belongs beside the <see cref="CaveLoadTrigger"/>.
/// </summary>
public sealed class FirstTrip : Component
{
    /// <summary>Nothing earned and nothing bought yet.</summary>
    public static bool IsAhead =>
        !Blacksmith.IsBuild
        && Blacksmith.Instance is { PickaxeNode: { Level: 1, PriceCurrency.Value: 0 }, WeaponNode.Level: 1 };

    protected override void OnStart() => PlayerFacade.OnInitialized(Begin);

    protected override void OnDestroy() => PlayerFacade.Forget(Begin);

    private void Begin()
    {
        if (IsAhead && PlayerFacade.Instance is { Backpack.CanPickupMore: true })
            Need<CaveLoadTrigger>().Enter();
    }
}
