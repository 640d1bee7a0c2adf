using Torvik.HardMode;

namespace Torvik.Caves;

/// <summary>Shows which door waits for the player, from the moment when he takes its rune until it is open.</summary>
public abstract class RuneAnchor : Component
{
    /// <summary>Seconds for which a rune that was just taken is seen over the player's head.</summary>
    private const float SecondsOfTaking = 2.2f;

    /// <param name="cave">The newest cave whose door waits; null if there is none.</param>
    protected abstract void Show(CaveLoadSettings? cave);

    protected override void OnEnable()
    {
        CaveLoadSettings.OnAnyUnlocked += Await;
        CaveLoadSettings.TimelinePlayed += Refresh;
        HardModeController.OnChanged += Refresh;
        Refresh();
    }

    protected override void OnDisable()
    {
        CaveLoadSettings.OnAnyUnlocked -= Await;
        CaveLoadSettings.TimelinePlayed -= Refresh;
        HardModeController.OnChanged -= Refresh;
    }

    private void Await() => Later(SecondsOfTaking, Refresh);

    private void Refresh() => Show(CaveLoadSettingsCollection.Instance.NewlyOpened);
}
