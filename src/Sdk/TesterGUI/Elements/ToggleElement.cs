/*
 * Draws a switch that holds its own state: the painter flips it by reference, and the listener is
 * told only when the painter reports a change. A change made elsewhere in the meantime does not
 * reach the switch.
 */
namespace Orlith.TesterGUI;

public sealed class ToggleElement(string text, bool isOn, Action<bool>? changed) : Element
{
    private const float BoxWidth = 30;

    private bool _isOn = isOn;

    /// <summary>A colour that is shown beside the text.</summary>
    public Color? Swatch { get; init; }

    internal override float WidthFor(IOverlayPainter painter) => painter.WidthOf(text) + BoxWidth;

    protected override void Paint(IOverlayPainter painter)
    {
        if (Swatch is { } color)
        {
            painter.Fill(new Area(0, 2, 8, 22), color);
            painter.Indent(14);
        }
        if (painter.Toggle(text, ref _isOn))
            Tell(changed, _isOn);
        if (Swatch != null)
            painter.Indent(-14);
    }
}
