namespace Torvik.States;

/// <summary>
/// The first minutes of the game. It leads the player then, and keeps back what would confuse him. They end with the
/// smithy.
/// </summary>
public static class Beginning
{
    private static readonly PerGame<Action?> WhenEnded = new();

    public static bool IsOver => Saved.Value;

    /// <summary>Raised once in a player's life, when he has got his smithy.</summary>
    public static event Action? Ended
    {
        add => WhenEnded.Value += value;
        remove => WhenEnded.Value -= value;
    }

    private static IDataProperty<bool> Saved => DataSaveManager.Instance.GetProperty("BlacksmithBought", false);

    public static void End()
    {
        Saved.Value = true;
        WhenEnded.Value?.Invoke();
    }
}
