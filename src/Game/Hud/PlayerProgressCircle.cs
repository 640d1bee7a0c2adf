/*
 * Keeps a UI element at the player's position plus an offset, renewed in each late frame while the
 * following is switched on. PlayerFacade's callbacks switch it on and off, as can other callers.
 */
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>A circle over the player that fills while he does something by standing still.</summary>
public sealed class PlayerProgressCircle : MonoSingleton<PlayerProgressCircle>
{
    private DynamicUiElement _dynamicUiElement = null!;

    public required ProgressBar ProgressBar { get; init; }
    public required UiAnim UiAnim { get; init; }

    /// <summary>The offset from the player, in world units.</summary>
    public Vector3 ProgressBarOffset { get; set; } = new(0, 4, 0);

    [Runtime]
    public bool IsActiveOverPlayer { get; private set; }

    public void Activate()
    {
        IsActiveOverPlayer = true;
        // Places the element at once, so it doesn't stand at its old place until the next late
        // frame.
        Follow();
    }

    /// <summary>
    /// Only stops the following: the element stays where it was last put.
    /// </summary>
    public void Deactivate() => IsActiveOverPlayer = false;

    protected override void OnCreate()
    {
        base.OnCreate();
        _dynamicUiElement = GetInChildren<DynamicUiElement>(inactive: true)!;
        PlayerFacade.Follow(this, _ => Activate(), _ => Deactivate());
    }

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (IsActiveOverPlayer && PlayerFacade.Instance is { } player)
            _dynamicUiElement.UpdatePosition(player.Transform.Position + ProgressBarOffset);
    }
}
