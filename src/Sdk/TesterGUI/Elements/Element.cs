using System.Runtime.CompilerServices;

namespace Orlith.TesterGUI;

/// <summary>Something on a page for testers. Whoever made it may change it at any time.</summary>
public abstract class Element
{
    public bool IsShown { get; set; } = true;
    public bool IsEnabled { get; set; } = true;
    public float Opacity { get; set; } = 1;

    /// <summary>In a row it stands beside its neighbour only if that leaves this much room. 0 wants a line of its own.</summary>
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

    /// <summary>Makes a call before the next frame, so that it may change what is just being drawn.</summary>
    protected static void Tell<T>(Action<T>? listener, T value)
    {
        if (listener != null)
            Game.Current.Post(() => listener(value));
    }
}
