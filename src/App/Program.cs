using Engine.Desktop;
using Kits;
using Torvik.Content.Sounds;

return DesktopProgram.Run(
    new DesktopOptions { Title = "Torvik" }.With(args),
    _ =>
    {
        Canvases.Current.Icons = Icons.Set;
        SoundLibrary.Open();
    }
);
