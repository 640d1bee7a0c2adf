using Torvik.Multiplayer;
using static Kits.Ui;

namespace Torvik.Content.Matches;

/// <summary>Players as others see them.</summary>
internal static class Faces
{
    /// <summary>Letters that are smaller can't be read in passing.</summary>
    private const float LeastFit = 0.72f;

    /// <summary>As it stands: tags in it are letters like all others. What is far too wide loses its end.</summary>
    /// <param name="room">Canvas units from side to side.</param>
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
