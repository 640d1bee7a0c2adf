using Torvik.Combat;

namespace Torvik.Content.Matches;

/// <summary>The colours and the picture of a kind of match.</summary>
/// <param name="Goal">The icon of the thing that the match is about.</param>
/// <param name="Picture">Makes its picture, which fills the object into which it is put.</param>
/// <param name="Morning">Makes the same place afterwards, without anybody.</param>
internal sealed record MatchLook(Color Color, string Goal, Func<GameObject> Picture, Func<bool, GameObject> Morning)
{
    private static readonly Color Nobodys = Color.Hex(0xC9C4CE);

    /// <summary>The colours of the sides by the number of the team, as in the gardens.</summary>
    private static readonly Color[] Sides = [Color.Hex(0xF58A24), Color.Hex(0x3A86F0)];

    private static readonly MatchLook ClosingTime = new(
        Color.Hex(0x7A5AE0),
        "till",
        MatchPictures.ClosingTime,
        MatchPictures.AfterClosingTime
    );
    private static readonly MatchLook Neighbours = new(
        Color.Hex(0x4FA83C),
        "stove",
        MatchPictures.Neighbours,
        MatchPictures.AfterNeighbours
    );

    /// <param name="match">The name of the match's mode.</param>
    public static MatchLook Of(string match) => match == Matches.Neighbours.Mode ? Neighbours : ClosingTime;

    public static Color SideOf(int? team) =>
        team is null or TeamManager.NeutralTeam ? Nobodys : Sides[(int)team % Sides.Length];
}
