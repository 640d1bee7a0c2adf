/*
 * Draws a text with a colour and look that are read at each paint, so changes show without further
 * calls.
 */
namespace Orlith.TesterGUI;

public sealed class TextElement(string text) : Element
{
    public string Text { get; set; } = text;
    public Color Color { get; set; } = UIStyles.NormalColor;
    public LineLook Look { get; set; }

    internal override float WidthFor(IOverlayPainter painter) => painter.WidthOf(Text);

    protected override void Paint(IOverlayPainter painter) => painter.Text(Text, Color, Look);
}
