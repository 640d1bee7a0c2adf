using Engine.Desktop;
using Kits;

try
{
    using var game = new Game();
    using var host = new DesktopHost(game, new DesktopOptions { Title = "Torvik" }.With(args));
    using var world = new WorldRenderer();
    host.Add(world);
    using var canvas = new CanvasLayer(Display.Current.Pixels);
    host.Add(canvas);
    Canvases.Current.Icons = Icons.Set;
    return host.Run();
}
catch (WindowException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
