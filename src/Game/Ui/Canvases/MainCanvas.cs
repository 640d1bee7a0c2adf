namespace Torvik.Ui;

/// <summary>Marks the main canvas of the screen.</summary>
public sealed class MainCanvas : MonoSingleton<MainCanvas>
{
    private Canvas? _canvas;

    public Canvas Canvas => _canvas ??= Need<Canvas>();
}
