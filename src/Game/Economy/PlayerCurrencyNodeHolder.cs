namespace Torvik.Economy;

/// <summary>One currency of the player. A match replaces it by one of its own.</summary>
public sealed class PlayerCurrencyNodeHolder
{
    private readonly CurrencyNode _defaultNode;

    public PlayerCurrencyNodeHolder(CurrencyNode defaultNode) => Node = _defaultNode = defaultNode;

    public CurrencyNode Node { get; private set; }

    public void Override(CurrencyNode newNode) => Node = newNode;

    public void Restore() => Node = _defaultNode;
}
