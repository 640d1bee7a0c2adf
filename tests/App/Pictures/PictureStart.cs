using Kits;
using Torvik.Content.Texts;

namespace Torvik.App.Tests;

/// <summary>What every screen counts on: icons and texts.</summary>
internal static class PictureStart
{
    public static void Prepare()
    {
        Canvases.Current.Icons = Icons.Set;
        new TextStart().BeforeFirstScene();
    }
}
