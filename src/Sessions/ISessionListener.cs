namespace Sessions;

/// <summary>What a game hears of its session, between two of its frames.</summary>
public interface ISessionListener
{
    void PlayerJoined(byte player);
    void PlayerLeft(byte player);
    void SceneChanged();
    void SessionsListed(IReadOnlyList<SessionEntry> sessions);

    /// <summary>It has been let in: what it shares with the others is known already.</summary>
    void Entered();

    /// <summary>That session does not let it in. It may ask for another one.</summary>
    void Refused(EndReason reason);

    /// <summary>The way to the server is gone.</summary>
    void Ended(EndReason reason);

    /// <summary>Another game has made an object, or it was there before this game came.</summary>
    void Appeared(StateRecord record);

    void Disappeared(StateRecord record);

    /// <summary>The words that another game, or the server, has changed, in rising order. All of a packet are in by then.</summary>
    void Changed(StateRecord record, IReadOnlyList<int> words);

    void TextChanged(StateRecord record, int text);

    /// <summary>Another player decides over it now, or it waits for its player.</summary>
    void Passed(StateRecord record, byte before);

    /// <param name="record">Null for what belongs to no object.</param>
    /// <param name="sender">As the server knows it. The receiver judges whether that player may.</param>
    void Called(StateRecord? record, byte sender, ref WireReader call);

    /// <summary>A message could not be taken in. Those after it still are.</summary>
    void Failed(Exception error);
}
