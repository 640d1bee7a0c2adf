using Engine.Desktop;

try
{
    using var game = new Game();
    using var host = new DesktopHost(game, new DesktopOptions { Title = "Torvik" }.With(args));
    using var world = new WorldRenderer();
    host.Add(world);
    return host.Run();
}
catch (WindowException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
