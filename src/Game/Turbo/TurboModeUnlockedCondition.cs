using Torvik.Conditions;
using Torvik.Hero;

namespace Torvik.Turbo;

/// <summary>Met once the player knows the frenzy from a first bottle.</summary>
public sealed class TurboModeUnlockedCondition : Condition
{
    public override bool IsMet => PlayerFacade.Instance is { Turbo.IsUnlocked: true };

    protected override void OnLoad()
    {
        base.OnLoad();
        PlayerTurboMode.Unlocked += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        PlayerTurboMode.Unlocked -= OnChanged;
    }
}
