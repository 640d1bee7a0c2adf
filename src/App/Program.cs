using Engine.Desktop;
using Kits;

return DesktopProgram.Run(new DesktopOptions { Title = "Torvik" }.With(args), _ => Canvases.Current.Icons = Icons.Set);
