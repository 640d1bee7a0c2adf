namespace Torvik.Economy;

/// <summary>Shows how much the player has of a currency. Amounts are as players read them.</summary>
public interface ICurrencyLabel
{
    GameObject GameObject { get; }

    CurrencyNode CurrencyNode { get; }

    /// <summary>Where flying icons go to and come from.</summary>
    GameObject IconPoint { get; }

    /// <summary>Counts from one amount to another while icons fly.</summary>
    void Animate(int from, int to);

    /// <summary>Keeps a part of the balance to itself until the next <see cref="Animate"/>: the player is to see it come.</summary>
    void Hold(int amount);

    /// <summary>Appears for a flight, if it is hidden.</summary>
    void Show();

    /// <summary>Hides again if it was hidden before <see cref="Show"/>.</summary>
    /// <param name="forced">Hides in any case.</param>
    void Hide(bool forced);
}
