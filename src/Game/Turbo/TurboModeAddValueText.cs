using Torvik.Hero;
using Torvik.Localization;

namespace Torvik.Turbo;

/// <summary>Writes on its label how many charges one bottle has.</summary>
public sealed class TurboModeAddValueText : Component
{
    protected override void OnCreate() => PlayerFacade.Follow(this, Write, static _ => { });

    private void Write(PlayerFacade player) => Need<Label>().Text = $"+{player.Turbo.AddEnergyValue.Written()}";
}
