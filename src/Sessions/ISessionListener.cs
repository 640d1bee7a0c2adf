namespace Sessions;

/// <summary>What a game hears of its session, between two of its frames.</summary>
public interface ISessionListener
{
    void PlayerJoined(byte player);
    void PlayerLeft(byte player);
    void SceneChanged();
    void SessionsListed(IReadOnlyList<SessionEntry> sessions);

    /// <summary>The game has been let in. It already knows what it shares with the others.</summary>
    void Entered();

    /// <summary>The session does not let the game in. It may ask for another one.</summary>
    void Refused(EndReason reason);

    /// <summary>The way to the server is gone.</summary>
    void Ended(EndReason reason);

    /// <summary>Another game has made an object, or the object was there before this game came.</summary>
    void Appeared(StateRecord record);

    void Disappeared(StateRecord record);

    /// <summary>
    /// Another game, or the server, has changed these words. They are in rising order. All words of a packet are known
    /// by then.
    /// </summary>
    void Changed(StateRecord record, IReadOnlyList<int> words);

    void TextChanged(StateRecord record, int text);

    /// <summary>Another player now decides over the object, or it waits for its player.</summary>
    void Passed(StateRecord record, byte before);

    /// <param name="record">The object of the call; null if it belongs to none.</param>
    /// <param name="sender">
    /// The player who sent it, as the server knows him. The receiver judges whether that player may.
    /// </param>
    void Called(StateRecord? record, byte sender, ref WireReader call);

    /// <summary>A message could not be read. Those after it still are.</summary>
    void Failed(Exception error);
}
