/*
 * Sets the controller's flag only if it is still false; without a controller, nothing happens.
 */
namespace Torvik.HardMode;

/// <summary>Lets content unlock hard mode.</summary>
public sealed class HardmodeFacade : Component
{
    public void UnlockHardmode()
    {
        if (HardModeController.Instance is { Unlocked: false } controller)
            controller.Unlocked = true;
    }
}
