using Torvik.Hero;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Turbo;

/// <summary>
/// The meter of the frenzy with the charges that are left. It is shown only in caves, where they can be used.
/// </summary>
public sealed class TurboView : Component
{
    private const float FirstGlow = 2.5f;

    private PlayerTurboMode? _turbo;

    public required Image Circle { get; init; }

    /// <summary>The glow during a burst, and for a moment when the player learns of the frenzy.</summary>
    public required GameObject Glow { get; init; }
    public required UiAnimScalable Anim { get; init; }

    protected override void OnCreate()
    {
        Glow.Active = false;
        PlayerFacade.Follow(this, Watch, Unwatch);
        PlayerTurboMode.Unlocked += Introduce;
    }

    protected override void OnDestroy() => PlayerTurboMode.Unlocked -= Introduce;

    protected override void OnFrame()
    {
        if (_turbo is null)
            return;

        Circle.Amount = _turbo.Percent;
        // Outside the caves nobody would see charges fly here, so they are shown in another way.
        var isOfUse = _turbo.IsUnlocked && CaveTrigger.IsPlayerInCave;
        Anim.GameObject.Active = isOfUse;
        var isThere = isOfUse && (_turbo.Value > 0 || _turbo.Durability > 0);
        if (isThere && !Anim.IsShown)
            Anim.Show();
        else if (!isThere && Anim.IsShown)
            Anim.Hide();
    }

    private void Watch(PlayerFacade player)
    {
        _turbo = player.Turbo;
        _turbo.StateChanged += Shine;
    }

    private void Unwatch(PlayerFacade player)
    {
        _turbo?.StateChanged -= Shine;
        _turbo = null;
    }

    private void Shine(PlayerTurboMode.State state) => Glow.Active = state == PlayerTurboMode.State.Turbo;

    private void Introduce()
    {
        // A player who has fainted can still touch a bottle. The meter is off then.
        if (!IsActive)
            return;

        Glow.Active = true;
        Later(FirstGlow, () => Shine(_turbo?.CurrentState ?? default));
    }
}
