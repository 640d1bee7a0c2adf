using Torvik.Multiplayer;
using static Kits.Ui;

namespace Torvik.Content.Matches;

/// <summary>Players as others see them.</summary>
internal static class Faces
{
    /// <summary>The least size of a name, as a part of the style's: smaller letters can't be read in passing.</summary>
    private const float LeastFit = 0.72f;

    /// <summary>
    /// A name as it stands: tags in it are letters like all others. A name that is far too wide loses its end.
    /// </summary>
    /// <param name="room">The room for it, in canvas units.</param>
    public static GameObject Name(PlayerFace face, TextStyle style, float room, TextAlign align = TextAlign.Center)
    {
        var name = PlayerName.Clean(face.Name);
        var node = Text(name, style, align).Out<Label>(out var label);
        label.HasMarkup = false;
        while (label.PreferredSize.X * LeastFit > room && name.Length > 1)
        {
            name = PlayerName.Shorten(name);
            label.Text = name + "…";
        }
        return node;
    }

    public static GameObject Picture(PlayerFace face, float size) => Icon(Portraits.Avatar(face.Avatar), size);
}
