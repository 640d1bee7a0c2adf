using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Economy;

/// <summary>
/// Shows the amount of an energy and the time until the next refill. A click opens the window that sells it.
/// </summary>
public sealed class EnergyLabel : Component, IPointerClick
{
    private const float SecondsBetweenLooks = .5f;

    public required EnergyNode Node { get; init; }
    public required Label ValueAndCapacityText { get; init; }

    /// <summary>The time until the next refill.</summary>
    public required Label TimeToRestoreText { get; init; }

    /// <summary>The text key of the text that is shown while it is full; empty for none.</summary>
    public string FullText { get; init; } = "";

    public Image? FillImage { get; init; }

    /// <summary>The window that sells it.</summary>
    public WindowConfig? BuyEnergyPopup { get; init; }

    public void OnClick(PointerEvent pointer)
    {
        if (BuyEnergyPopup is { } popup)
            popup.Show();
        else
            pointer.PassOn();
    }

    protected override void OnEnable()
    {
        Node.Changed += Redraw;
        Redraw();
        Every(SecondsBetweenLooks, Redraw, real: true);
    }

    protected override void OnDisable() => Node.Changed -= Redraw;

    private void Redraw()
    {
        var (value, capacity) = (Node.Value, Node.Capacity.Value);
        ValueAndCapacityText.Text = $"{value}/{capacity}";
        TimeToRestoreText.Text =
            value < capacity ? $"<sprite name=clock> {TextFormatter.FormatTime(Node.TimeLeftToRestore)}"
            : FullText.Length > 0 ? LocalizationController.GetString(FullText)
            : "";
        if (FillImage.Exists())
            FillImage.Amount = capacity > 0 ? value / (float)capacity : 0;
    }
}
