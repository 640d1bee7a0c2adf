namespace Torvik.Ui;

/// <summary>Marks the canvas that components deep inside a screen look for above them.</summary>
public sealed class RootCanvas : Component
{
    private Canvas? _canvas;

    public Canvas Canvas => _canvas ??= Need<Canvas>();
}
