namespace Orlith.TesterGUI;

/// <summary>Messages in their order. When there are too many, a number of the oldest is removed at once.</summary>
/// <param name="capacity">The number of messages from which on old ones are removed; 0 keeps all.</param>
internal sealed class MessageList(int capacity = 0, int chunk = 1)
{
    private readonly List<ConsoleMessage> _messages = [];

    public int Count => _messages.Count;

    public ConsoleMessage this[int index] => _messages[index];

    public void Add(ConsoleMessage message)
    {
        _messages.Add(message);
        if (capacity > 0 && _messages.Count - chunk > capacity)
            _messages.RemoveRange(0, chunk);
    }

    public void RemoveOldest(int count) => _messages.RemoveRange(0, count);

    public void Clear() => _messages.Clear();

    /// <summary>The index of the first message with this number or a later one.</summary>
    public int IndexOf(int number)
    {
        var (low, high) = (0, _messages.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (_messages[middle].Number < number)
                low = middle + 1;
            else
                high = middle;
        }
        return low;
    }
}
