using Engine.Desktop;
using Torvik.App;

namespace Bench.Play;

/// <summary>The real game in a real window.</summary>
internal sealed class GameWindow : IDisposable
{
    private readonly DesktopHost _host;

    /// <param name="folder">Where the player's progress lies, or comes to lie.</param>
    public GameWindow(Game game, string folder, DesktopOptions options)
    {
        Application.Folders = ApplicationFolders.Under(folder);
        // The window reports the real stick and keys before each frame, so whoever plays here has the last word.
        game.FrameStarted += () => Hands?.Invoke();
        _host = new DesktopHost(game, options);
        World = new WorldRenderer();
        Canvas = new CanvasLayer();
        _host.Add(World);
        _host.Add(Canvas);
        GameStart.Register();
    }

    public WorldRenderer World { get; }
    public CanvasLayer Canvas { get; }

    /// <summary>Uses stick and keys, once a frame.</summary>
    public Action? Hands { get; set; }

    public void RunFrame() => _host.RunFrame();

    public void Remove(IDrawLayer layer) => _host.Remove(layer);

    public void Dispose()
    {
        Canvas.Dispose();
        World.Dispose();
        _host.Dispose();
    }
}
