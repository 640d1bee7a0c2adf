namespace Sessions;

/// <summary>Receives the contents of a state packet.</summary>
internal interface IStateReceiver
{
    /// <returns>The object; null when the sender may not change it, or it is unknown.</returns>
    StateRecord? Find(uint id);

    void Receive(StateRecord record, int word, uint value);
}
