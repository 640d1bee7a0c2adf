namespace Torvik.Multiplayer;

/// <summary>
/// The players who take part in a match, from the lobby to the summary: all screens list the same. A stand-in is listed
/// under <see cref="PlayerRef.None"/>.
/// </summary>
public static class PlayersPanel
{
    private static readonly PerGame<Listing> OfGame = new(static () => new());

    /// <summary>The players, in the order in which they have come.</summary>
    public static IReadOnlyList<KeyValuePair<PlayerRef, PlayerFace>> Players => OfGame.Value.Players;

    public static event Action? Changed
    {
        add => OfGame.Value.Changed += value;
        remove => OfGame.Value.Changed -= value;
    }

    /// <summary>
    /// A player without a name is not listed, and nobody is listed twice: a new name or picture replaces the old one.
    /// This game's own player stays whatever number he gets.
    /// </summary>
    public static void AddPlayer(PlayerRef id, PlayerFace face)
    {
        if (PlayerName.Clean(face.Name) == "")
            return;
        var players = OfGame.Value.Players;
        var place = players.FindIndex(one => one.Key == id || face.IsMe && one.Value.IsMe);
        var isSeen = place >= 0 && players[place].Value == face;
        if (place < 0)
            players.Add(new(id, face));
        else
            players[place] = new(id, face);
        if (!isSeen)
            OfGame.Value.TellChanged();
    }

    public static void RemovePlayer(PlayerRef id)
    {
        if (OfGame.Value.Players.RemoveAll(one => one.Key == id) > 0)
            OfGame.Value.TellChanged();
    }

    public static void Clear()
    {
        OfGame.Value.Players.Clear();
        OfGame.Value.TellChanged();
    }

    private sealed class Listing
    {
        public readonly List<KeyValuePair<PlayerRef, PlayerFace>> Players = [];

        public event Action? Changed;

        public void TellChanged() => Changed?.Invoke();
    }
}
