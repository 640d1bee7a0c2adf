namespace Sessions;

/// <summary>
/// The first byte of each message. A new kind needs a new <see cref="UdpSocket.Greeting"/>. Otherwise games would wait
/// for ever for the answers of a server that doesn't know it.
/// </summary>
public enum MessageKind : byte
{
    /// <summary>The only kind that may get lost: what has changed since is sent again.</summary>
    State = 1,

    // The next ones concern shared objects.
    Spawn,
    Despawn,
    Text,
    Call,
    Authority,
    TakeAuthority,
    SceneObjects,

    // The next ones concern the session.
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

    /// <summary>
    /// Comes from a game that hears its server again after a silence. The answer follows all changes of authority since
    /// then.
    /// </summary>
    Back,
}
