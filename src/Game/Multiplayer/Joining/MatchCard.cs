using System.Globalization;

namespace Torvik.Multiplayer;

/// <summary>How players introduce themselves to the others of a session, before they meet: "3 Marmalade".</summary>
internal static class MatchCard
{
    public static string Write(PlayerFace face) =>
        string.Create(CultureInfo.InvariantCulture, $"{face.Avatar} {face.Name}");

    /// <summary>Reads a card. Anybody may have written it, so nothing is taken for granted.</summary>
    public static PlayerFace Read(string card)
    {
        var space = card.IndexOf(' ');
        return int.TryParse(card.AsSpan(0, Math.Max(0, space)), CultureInfo.InvariantCulture, out var avatar)
            ? new(PlayerName.Clean(card[(space + 1)..]), Math.Max(0, avatar))
            : new("", 0);
    }
}
