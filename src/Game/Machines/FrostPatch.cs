using Torvik.Effects.Status;
using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>Slows down whoever walks on it, and for a moment after.</summary>
public sealed class FrostPatch : TagTrigger
{
    private readonly SlowDebuff _slow = new()
    {
        StatusName = StatusName.FrostSlow,
        SlowValue = .6f,
        Duration = .8f,
        ManualEnd = true,
    };

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        PlayerFacade.Instance?.Get<BuffsAndDebuffsHandler>()?.AddEffect(_slow);
    }

    protected override void InternalTriggerExit(Collider collider)
    {
        base.InternalTriggerExit(collider);
        _slow.ManualEndWithDuration();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        PlayerFacade.Instance?.Get<BuffsAndDebuffsHandler>()?.RemoveEffect(_slow);
    }
}
