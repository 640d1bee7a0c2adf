using Torvik.Hero;

namespace Torvik.Hud;

/// <summary>
/// Disables a button in fights, because it opens something over the game. The button shakes when it is pressed.
/// </summary>
public sealed class RestsInFights : Component
{
    private Button _button = null!;

    protected override void OnCreate() => _button = Need<Button>();

    protected override void OnFrame() =>
        _button.IsInteractable = PlayerFacade.Instance is { IsInCombat: false, Health: not { IsDead: true } };
}
