/*
 * Writes a currency node's display value into a label, at creation and at each change until the
 * component is destroyed.
 */
using Torvik.Economy;
using Torvik.Localization;

namespace Torvik.Hud;

/// <summary>Shows how much of a currency there is.</summary>
public sealed class CurrencyDisplay : Component
{
    public required CurrencyNode Node { get; init; }
    public required Label Text { get; init; }

    protected override void OnCreate()
    {
        Node.Changed += Write;
        // Without this first call the label would keep its old text until the next change.
        Write(Node);
    }

    protected override void OnDestroy() => Node.Changed -= Write;

    private void Write(CurrencyNode node) => Text.Text = $"×{node.DisplayOnlyValue.Written()}";
}
