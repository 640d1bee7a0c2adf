namespace Torvik.Ui;

/// <summary>An offer that opens over everything else.</summary>
public interface ISpecialOffer
{
    /// <summary>True if the store sells it, and has told its price.</summary>
    bool CanBuy { get; }

    event Action? Bought;

    /// <summary>Raised when it was closed without being bought.</summary>
    event Action? Closed;

    /// <param name="isUnasked">True if it opens by itself, and the player was about to do something else.</param>
    void Open(bool isUnasked = false);
}
