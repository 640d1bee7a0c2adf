using System.Runtime.CompilerServices;

namespace Orlith.TesterGUI;

/// <summary>Something on a page for testers. The code that made it may change it at any time.</summary>
public abstract class Element
{
    public bool IsShown { get; set; } = true;
    public bool IsEnabled { get; set; } = true;
    public float Opacity { get; set; } = 1;

    /// <summary>
    /// The room that the element needs to stand beside its neighbour in a row. 0 puts it on a line of its own.
    /// </summary>
    internal virtual float WidthFor(IOverlayPainter painter) => 0;

    internal void Draw(IOverlayPainter painter)
    {
        if (!IsShown)
            return;
        painter.Begin(RuntimeHelpers.GetHashCode(this), Opacity, IsEnabled);
        Paint(painter);
        painter.End();
    }

    protected abstract void Paint(IOverlayPainter painter);

    /// <summary>
    /// Calls the listener before the next frame, so that it may change the elements that are being drawn now.
    /// </summary>
    protected static void Tell<T>(Action<T>? listener, T value)
    {
        if (listener != null)
            Game.Current.Post(() => listener(value));
    }
}
