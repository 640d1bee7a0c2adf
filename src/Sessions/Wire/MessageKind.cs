namespace Sessions;

/// <summary>
/// The first byte of each message. A new kind needs a new <see cref="UdpSocket.Greeting"/>: games would wait for ever for the
/// answers of a server that doesn't know it.
/// </summary>
public enum MessageKind : byte
{
    /// <summary>The only kind that may get lost: what has changed since is sent again.</summary>
    State = 1,

    // Of shared objects.
    Spawn,
    Despawn,
    Text,
    Call,
    Authority,
    TakeAuthority,
    SceneObjects,

    // Of the session.
    JoinLobby,
    Listing,
    Enter,
    Refused,
    Welcome,
    Ready,
    PlayerJoined,
    PlayerLeft,
    Master,
    Room,
    Scene,

    /// <summary>From a game that hears its server again after a silence. The answer follows all that has changed hands since.</summary>
    Back,
}
