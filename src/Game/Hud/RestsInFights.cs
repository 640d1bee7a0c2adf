using Torvik.Hero;

namespace Torvik.Hud;

/// <summary>
/// For buttons that open something over the game: in a fight the player has other things to look at, and they shake their
/// heads.
/// </summary>
public sealed class RestsInFights : Component
{
    private Button _button = null!;

    protected override void OnCreate() => _button = Need<Button>();

    protected override void OnFrame() =>
        _button.IsInteractable = PlayerFacade.Instance is { IsInCombat: false, Health: not { IsDead: true } };
}
