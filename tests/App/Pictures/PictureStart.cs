using Kits;
using Torvik.Content.Texts;

namespace Torvik.App.Tests;

/// <summary>Prepares the things that every screen needs: icons and texts.</summary>
internal static class PictureStart
{
    public static void Prepare()
    {
        Canvases.Current.Icons = Icons.Set;
        new TextStart().BeforeFirstScene();
    }
}
