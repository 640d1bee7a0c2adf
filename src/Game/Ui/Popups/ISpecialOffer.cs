namespace Torvik.Ui;

/// <summary>Something for sale that shows itself over everything else.</summary>
public interface ISpecialOffer
{
    event Action? Bought;

    /// <summary>Without being bought.</summary>
    event Action? Closed;

    void Open();
}
