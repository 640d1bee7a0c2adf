using Torvik.Hero;
using Torvik.Hero.Reactions;

namespace Torvik.Machines;

/// <summary>Slows down whoever walks on it, and for a moment after.</summary>
public sealed class FrostPatch : TagTrigger
{
    private readonly SlowDebuff _slow = new()
    {
        StatusName = StatusName.FrostSlow,
        SlowValue = .6f,
        Duration = .8f,
    };

    // Again and again: another patch may still have hold of the player when this one is entered.
    protected override void OnFrame()
    {
        if (IsInside)
            PlayerFacade.Instance?.Get<BuffsAndDebuffsHandler>()?.AddEffect(_slow);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        PlayerFacade.Instance?.Get<BuffsAndDebuffsHandler>()?.RemoveEffect(_slow);
    }
}
