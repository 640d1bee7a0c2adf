namespace Sessions;

/// <summary>Somebody connected to the server, in a room or before its doors.</summary>
internal sealed class Visitor(IConnection connection)
{
    public IConnection Connection => connection;

    /// <summary>Of what it says.</summary>
    public FloodGuard Guard { get; } = new(bytesPerSecond: 200_000);

    /// <summary>Of what all in the room are told for it: a few bytes may set free many.</summary>
    public FloodGuard Echo { get; } = new(bytesPerSecond: 500_000);

    /// <summary>The tick of the hall in which it said something last.</summary>
    public int LastWord { get; set; }

    /// <summary>The lobby whose sessions it wants to hear of.</summary>
    public string? Lobby { get; set; }

    /// <summary>
    /// The tick at which the others can next be told of them. Otherwise a player who opens and closes his all the time would
    /// have everybody sent megabytes.
    /// </summary>
    public int NextListing { get; set; }
    public Room? Room { get; set; }

    /// <summary>As a player of the room, from 1 on.</summary>
    public byte Number { get; set; }

    /// <inheritdoc cref="SessionRequest.Card"/>
    public string Card { get; set; } = "";

    /// <summary>Counts the stays in the room: the ids of what it makes begin with it.</summary>
    public uint Visit { get; set; }

    /// <summary>Whoever comes back with it is the same player.</summary>
    public byte[] Token { get; set; } = [];

    /// <summary>The tick in which its game last answered to something new. The program may still answer while that stands still.</summary>
    public int LastHeard { get; set; }

    /// <summary>Nothing has been heard for a while: others look after what it had to decide.</summary>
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
