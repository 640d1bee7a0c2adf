using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>A name and a face that follow a player through the world.</summary>
public sealed class PlayerNamePlateUIElement : WorldSpaceUIElement, IShows<PlayerFace>
{
    public required Image Picture { get; init; }
    public required Label NameText { get; init; }

    /// <summary>A mark in the colour of the team; hidden if there are no teams.</summary>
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
