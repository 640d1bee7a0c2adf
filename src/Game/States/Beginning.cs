namespace Torvik.States;

/// <summary>The first minutes, in which the game leads its player and keeps back what would confuse. The smithy ends them.</summary>
public static class Beginning
{
    private static readonly PerGame<Action?> WhenEnded = new();

    public static bool IsOver => Saved.Value;

    /// <summary>Raised once in a player's life.</summary>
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
