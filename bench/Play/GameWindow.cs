using Engine.Desktop;
using Torvik.App;

namespace Bench.Play;

/// <summary>The real game in a real window.</summary>
internal sealed class GameWindow : IDisposable
{
    private readonly DesktopHost _host;

    /// <param name="folder">The folder of the player's progress.</param>
    public GameWindow(Game game, string folder, DesktopOptions options)
    {
        Application.Folders = ApplicationFolders.Under(folder);
        // The window reports the real stick and keys before each frame. So these hands, which come later, have the last
        // word.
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

    /// <summary>Called once a frame to use stick and keys.</summary>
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
