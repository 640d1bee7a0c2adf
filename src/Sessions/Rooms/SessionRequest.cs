namespace Sessions;

/// <summary>Which session to enter, or to open if there is none.</summary>
public sealed record SessionRequest
{
    /// <summary>
    /// The most bytes of a snapshot: more than any match has, and no more than one message can carry.
    /// </summary>
    internal const int LargestSnapshot = 60_000;

    /// <summary>Players who look for one mode meet in one lobby.</summary>
    public required string Lobby { get; init; }

    /// <summary>The name of the session; null for any whose properties fit.</summary>
    public string? Name { get; init; }

    /// <summary>True to look for an open session first, if there is no name.</summary>
    public bool IsMatchmaking { get; init; } = true;

    /// <summary>Numbers and texts. Players only meet if the numbers are the same.</summary>
    public IReadOnlyDictionary<string, object> Properties { get; init; } = new Dictionary<string, object>();

    public int MostPlayers { get; init; } = 2;

    /// <summary>
    /// What all players in the session are told of this one at once. Only the games know what it means.
    /// </summary>
    public string Card { get; init; } = "";

    /// <summary>
    /// The token from an earlier stay in the session of that name. With it the player gets his number and his things
    /// back. He is refused if the server doesn't know it.
    /// </summary>
    public byte[] Token { get; init; } = [];

    /// <summary>
    /// What this game knew of the session of that name when its server was lost: see
    /// <see cref="SessionClient.Snapshot"/>. If no other game has brought it along, the session goes on from there.
    /// </summary>
    public byte[] Snapshot { get; init; } = [];

    internal void Write(WireWriter writer)
    {
        writer.Put(Lobby);
        writer.Put(Name ?? "");
        writer.Put(IsMatchmaking);
        writer.Put((byte)MostPlayers);
        writer.Put(Card);
        writer.Put((byte)Token.Length);
        writer.Put(Token);
        SessionProperties.Write(writer, Properties);
        writer.Put((uint)Snapshot.Length);
        writer.Put(Snapshot);
    }

    internal static SessionRequest Read(ref WireReader reader)
    {
        var (lobby, name) = (reader.ReadText(), reader.ReadText());
        return new()
        {
            Lobby = lobby,
            Name = name == "" ? null : name,
            IsMatchmaking = reader.ReadBool(),
            MostPlayers = Math.Clamp((int)reader.ReadByte(), 1, SessionHall.MostPlayers),
            Card = StateRecord.Cut(reader.ReadText()),
            Token = reader.Take(reader.ReadByte()).ToArray(),
            Properties = SessionProperties.Read(ref reader),
            Snapshot = reader.Take(reader.ReadCount(LargestSnapshot)).ToArray(),
        };
    }
}
