namespace Torvik.Monetization;

/// <summary>
/// Offers that open by themselves in the village: one at each start of the program, and one a day. "Not today" means today.
/// </summary>
public static class UnaskedOffers
{
    private static readonly PerGame<bool> IsOver = new();

    public static bool AreWelcome => !IsOver.Value && LastDay.Value != Today;

    private static IDataProperty<int> LastDay => DataSaveManager.Instance.GetProperty("last_unasked_offer_day", 0);

    /// <summary>Where the player is.</summary>
    private static int Today => DateOnly.FromDateTime(Game.Current.Clock.GetLocalNow().DateTime).DayNumber;

    public static void OnOpened()
    {
        LastDay.Value = Today;
        End();
    }

    /// <summary>Until the program starts again.</summary>
    public static void End() => IsOver.Value = true;
}
