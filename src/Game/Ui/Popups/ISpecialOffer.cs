namespace Torvik.Ui;

/// <summary>Something for sale that shows itself over everything else.</summary>
public interface ISpecialOffer
{
    /// <summary>The store sells it, and has told its price.</summary>
    bool CanBuy { get; }

    event Action? Bought;

    /// <summary>Without being bought.</summary>
    event Action? Closed;

    /// <param name="isUnasked">The player was about to do something else.</param>
    void Open(bool isUnasked = false);
}
