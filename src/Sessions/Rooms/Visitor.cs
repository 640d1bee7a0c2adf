namespace Sessions;

/// <summary>A game that is connected to the server, in a room or in front of its doors.</summary>
internal sealed class Visitor(IConnection connection)
{
    public IConnection Connection => connection;

    /// <summary>Limits what it sends.</summary>
    public FloodGuard Guard { get; } = new(bytesPerSecond: 200_000);

    /// <summary>Limits what all in the room are sent because of it. A few bytes may cause many.</summary>
    public FloodGuard Echo { get; } = new(bytesPerSecond: 500_000);

    /// <summary>The tick of the hall in which its last message came.</summary>
    public int LastWord { get; set; }

    /// <summary>The lobby whose sessions it wants to know.</summary>
    public string? Lobby { get; set; }

    /// <summary>
    /// The tick at which it can next be sent the sessions. Otherwise a player who opens and closes his all the time
    /// would have everybody sent megabytes.
    /// </summary>
    public int NextListing { get; set; }
    public Room? Room { get; set; }

    /// <summary>The number of the player in the room, from 1 on.</summary>
    public byte Number { get; set; }

    /// <inheritdoc cref="SessionRequest.Card"/>
    public string Card { get; set; } = "";

    /// <summary>The number of its stay in the room. The ids of all that it makes begin with it.</summary>
    public uint Visit { get; set; }

    /// <summary>The token of the player. With it he can come back as the same player.</summary>
    public byte[] Token { get; set; } = [];

    /// <summary>
    /// The tick in which its game last answered to something new. The program may still answer while the game stands
    /// still.
    /// </summary>
    public int LastHeard { get; set; }

    /// <summary>True if nothing has been heard for a while: others take over what it had to decide.</summary>
    public bool IsSilent { get; set; }

    public StateLink Link { get; private set; } = new(0);

    /// <summary>Where the room's records keep what was sent to it.</summary>
    public int Place { get; private set; }

    public void TakePlace(int place)
    {
        Place = place;
        Link = new StateLink(place) { MessagesSent = Link.MessagesSent, MessagesSeen = Link.MessagesSeen };
    }

    public void Send(WireWriter message) => Send(message.Written);

    public void Send(ReadOnlySpan<byte> message)
    {
        Link.MessagesSent++;
        Room?.Told += message.Length;
        connection.Send(message, isReliable: true);
    }
}
