namespace Sessions;

/// <summary>Takes in what a state packet says.</summary>
internal interface IStateReceiver
{
    /// <returns>Null when the sender has no say in it, or nobody knows it.</returns>
    StateRecord? Find(uint id);

    void Receive(StateRecord record, int word, uint value);
}
