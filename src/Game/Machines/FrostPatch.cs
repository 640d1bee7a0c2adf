using Torvik.Hero;
using Torvik.Hero.Reactions;

namespace Torvik.Machines;

/// <summary>Slows down a player who walks on it, and for a moment after that.</summary>
public sealed class FrostPatch : TagTrigger
{
    private readonly SlowDebuff _slow = new()
    {
        StatusName = StatusName.FrostSlow,
        SlowValue = .6f,
        Duration = .8f,
    };

    // This happens in each frame: another patch may still slow the player when he comes onto this one.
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
