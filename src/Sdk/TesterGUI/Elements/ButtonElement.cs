/*
 * Draws a button as wide as its text plus padding, and posts the click instead of running it, so
 * that the action may change elements while they are being drawn.
 */
namespace Orlith.TesterGUI;

public sealed class ButtonElement(string text, Action clicked) : Element
{
    private const float Padding = 16;

    public string Text { get; set; } = text;

    /// <summary>The button's colour; null for the usual one.</summary>
    public Color? Color { get; set; }

    internal override float WidthFor(IOverlayPainter painter) => painter.WidthOf(Text) + Padding;

    protected override void Paint(IOverlayPainter painter)
    {
        if (painter.Button(Text, Color))
            Game.Current.Post(clicked);
    }
}
