using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>A name and a face that follow somebody through the world.</summary>
public sealed class PlayerNamePlateUIElement : WorldSpaceUIElement, IShows<PlayerFace>
{
    public required Image Picture { get; init; }
    public required Label NameText { get; init; }

    /// <summary>In the colour of the team; gone where there are none.</summary>
    public required Image Side { get; init; }
    public required Func<int, Sprite> Draw { get; init; }
    public required Func<int?, Color> ColorOf { get; init; }

    public void Show(PlayerFace face)
    {
        Picture.Sprite = Draw(face.Avatar);
        NameText.Text = PlayerName.Clean(face.Name);
        Side.GameObject.Active = face.Team is not null;
        Side.Color = ColorOf(face.Team);
    }
}
