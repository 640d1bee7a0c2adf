namespace Torvik.Economy;

/// <summary>Shows in front of a place that wants keys how many the player has.</summary>
public sealed class KeysLabel : Component
{
    public required CurrencyNode CurrencyNode { get; init; }

    /// <summary>The number of keys that the place wants.</summary>
    public required int Capacity { get; init; }

    public required Label Text { get; init; }

    /// <summary>A sign that is shown while the player has enough.</summary>
    public required GameObject EnoughSign { get; init; }

    /// <summary>Raised when the label appears and at every change, if the player has enough.</summary>
    public Signal OnEnoughGemCollected { get; init; } = [];

    protected override void OnEnable()
    {
        CurrencyNode.Changed += Redraw;
        Redraw(CurrencyNode);
    }

    protected override void OnDisable() => CurrencyNode.Changed -= Redraw;

    private void Redraw(CurrencyNode node)
    {
        Text.Text = $"{node.Value}/{Capacity}";
        EnoughSign.Active = node.Value >= Capacity;
        if (EnoughSign.Active)
            OnEnoughGemCollected.Raise();
    }
}
