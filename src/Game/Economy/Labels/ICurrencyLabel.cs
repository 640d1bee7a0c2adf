namespace Torvik.Economy;

/// <summary>Shows how much the player has of a currency. Amounts are as players read them.</summary>
public interface ICurrencyLabel
{
    GameObject GameObject { get; }

    CurrencyNode CurrencyNode { get; }

    /// <summary>The place to which icons fly, and from which they come.</summary>
    GameObject IconPoint { get; }

    /// <summary>Counts from one amount to another while icons fly.</summary>
    void Animate(int from, int to);

    /// <summary>
    /// Hides a part of the balance until the next <see cref="Animate"/>, so that the player sees it come.
    /// </summary>
    void Hold(int amount);

    /// <summary>Shows the label for a flight, if it is hidden.</summary>
    void Show();

    /// <summary>Hides again if it was hidden before <see cref="Show"/>.</summary>
    /// <param name="forced">True to hide it in any case.</param>
    void Hide(bool forced);
}
