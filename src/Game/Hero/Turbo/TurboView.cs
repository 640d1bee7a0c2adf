/*
 * Shows the turbo mode of whichever player is there. Follow passes him to Watch, which subscribes
 * to his events, and Unwatch removes the handlers and clears the field, so that OnFrame rests
 * without a player. Circle and visibility are checked each frame, while the glow and the number of
 * charges follow events.
 */
using Torvik.Economy;
using Torvik.Localization;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Hero.Turbo;

/// <summary>The meter of the frenzy with the charges that are left. It is there where they can be used.</summary>
public sealed class TurboView : Component
{
    private PlayerTurboMode? _turbo;

    public required Image Circle { get; init; }
    public required Label ChargesText { get; init; }

    /// <summary>Shines during a burst.</summary>
    public required GameObject Glow { get; init; }
    public required UiAnimScalable Anim { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Glow.Active = false;
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    protected override void OnFrame()
    {
        if (_turbo is null)
            return;

        Circle.Amount = _turbo.Percent;
        // One of the two is enough: with Value at 0, the meter stays until Durability has run out
        // as well.
        var isThere = _turbo.IsUnlocked && CaveTrigger.IsPlayerInCave && (_turbo.Value > 0 || _turbo.Durability > 0);
        if (isThere && !Anim.IsShown)
            Anim.Show();
        else if (!isThere && Anim.IsShown)
            Anim.Hide();
    }

    private void Watch(PlayerFacade player)
    {
        _turbo = player.Turbo;
        _turbo.StateChanged += Shine;
        _turbo.EnergyCurrency.Changed += Redraw;
        // Changed reports only what happens later, so the present number is written once here.
        Redraw(_turbo.EnergyCurrency);
    }

    private void Unwatch(PlayerFacade player)
    {
        _turbo?.StateChanged -= Shine;
        _turbo?.EnergyCurrency.Changed -= Redraw;
        _turbo = null;
    }

    private void Shine(PlayerTurboMode.State state) => Glow.Active = state == PlayerTurboMode.State.Turbo;

    private void Redraw(CurrencyNode energy) => ChargesText.Text = energy.Value.Written();
}
