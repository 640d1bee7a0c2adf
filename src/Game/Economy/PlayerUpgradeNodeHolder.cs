namespace Torvik.Economy;

/// <summary>One upgrade of the player. A match puts one of its own in its place.</summary>
public sealed class PlayerUpgradeNodeHolder : IDisposable
{
    private readonly UpgradeNode _defaultNode;

    public PlayerUpgradeNodeHolder(UpgradeNode defaultNode)
    {
        _defaultNode = Node = defaultNode;
        Node.LevelChanged += Relay;
    }

    /// <summary>The level or the upgrade itself is another one.</summary>
    public event Action? LevelChanged;

    public UpgradeNode Node { get; private set; }

    public bool IsOverridden => Node != _defaultNode;

    public int Level => Node.Level;

    public float Value => Node.Value;

    public int Price => Node.Price;

    public void Override(UpgradeNode newNode)
    {
        Node.LevelChanged -= Relay;
        Node = newNode;
        Node.LevelChanged += Relay;
        Relay();
    }

    public void Restore() => Override(_defaultNode);

    public void BuyLevelForFree() => Node.BuyLevelForFree();

    /// <inheritdoc cref="UpgradeNode.FreeAdd"/>
    public void FreeAdd(int levels) => Node.FreeAdd(levels);

    public void SetLevel(int value) => Node.SetLevel(value);

    /// <summary>To be called by the owner when it goes: the upgrade outlives it.</summary>
    public void Dispose() => Node.LevelChanged -= Relay;

    private void Relay() => LevelChanged?.Invoke();
}
