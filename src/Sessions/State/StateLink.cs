namespace Sessions;

/// <summary>
/// Keeps one other side up to date with shared state. Packets may get lost: each one says which have arrived, and what
/// was in a lost one is sent again with its newest value.
/// </summary>
/// <param name="place">Where records keep what this link has sent.</param>
internal sealed class StateLink(int place)
{
    private const int Remembered = 128;
    private const int MostBytesOfWord = 5;
    private const int MostBytesBesideWords = 40;

    private readonly WireWriter _writer = new();
    private readonly List<Sending>[] _sendings = CreateLists();
    private ushort _lastSent;
    private ushort _lastAnswered;
    private ushort _lastSeen;
    private uint _seenBefore;
    private bool _hasSeenAny;

    /// <summary>The number of messages sent from here that can't get lost.</summary>
    public int MessagesSent { get; set; }

    /// <summary>The number of those that have come from the other side.</summary>
    public int MessagesSeen { get; set; }

    /// <summary>The number of this side's messages that the other side has seen.</summary>
    public int MessagesAnswered { get; private set; }

    public int LostPackets { get; private set; }

    /// <summary>Grows with each answer to a packet that the other side had not seen before.</summary>
    public int Answers { get; private set; }

    /// <summary>Notes that the other side has been told everything about the object.</summary>
    public void Know(StateRecord record, int version) =>
        record.Sent[place] = new()
        {
            Newest = version - 1,
            Before = version - 1,
            KnownFrom = MessagesSent,
        };

    /// <summary>
    /// Sends what has changed, in as many packets as it takes. It sends at least one, because that also answers the
    /// other side.
    /// </summary>
    /// <param name="player">The player on either end.</param>
    /// <param name="isOwner">Whether to send what that player decides over, or all the rest.</param>
    public void Send(
        IConnection connection,
        List<StateRecord> records,
        byte player,
        bool isOwner,
        int version,
        int tick
    )
    {
        var next = 0;
        do
        {
            Begin(tick);
            var sending = _sendings[_lastSent % Remembered];
            var lastId = 0u;
            for (; next < records.Count; next++)
            {
                var record = records[next];
                ref var sent = ref record.Sent[place];
                if (record.Authority == player != isOwner || sent.KnownFrom > MessagesAnswered)
                    continue;
                if (!record.HasToTell(sent))
                {
                    (sent.Before, sent.Newest) = (sent.Newest, version);
                    continue;
                }
                if (sending.Count > 0 && _writer.Length + MostBytesOf(record) > connection.LongestPacket)
                    break;

                _writer.Put(record.Id - lastId);
                lastId = record.Id;
                WriteChanges(record, sent);
                sending.Add(new(record, sent.Before));
                (sent.Before, sent.Newest) = (sent.Newest, version);
            }
            connection.Send(_writer.Written, isReliable: false);
        } while (next < records.Count);
    }

    /// <returns>False for a packet that was overtaken: it counts as lost.</returns>
    public bool Receive(ref WireReader reader, IStateReceiver receiver, out int tick)
    {
        var number = reader.ReadShort();
        var answered = reader.ReadShort();
        var answeredBefore = reader.ReadBits();
        var seen = reader.ReadShort();
        tick = reader.ReadTick();
        var ahead = (short)(number - _lastSeen);
        if (_hasSeenAny && ahead <= 0)
            return false;

        _seenBefore = _hasSeenAny && ahead <= 32 ? (uint)(((ulong)_seenBefore << 1 | 1) << ahead - 1) : 0;
        (_lastSeen, _hasSeenAny) = (number, true);
        MessagesAnswered += Math.Max(0, (int)(short)(seen - (ushort)MessagesAnswered));
        TakeAnswers(answered, answeredBefore);
        var id = 0u;
        while (!reader.IsAtEnd)
        {
            id += reader.ReadUInt();
            ReadChanges(ref reader, receiver.Find(id), receiver);
        }
        return true;
    }

    private static int MostBytesOf(StateRecord record) => record.Words.Length * MostBytesOfWord + MostBytesBesideWords;

    private static List<Sending>[] CreateLists()
    {
        var lists = new List<Sending>[Remembered];
        for (var i = 0; i < Remembered; i++)
            lists[i] = [];
        return lists;
    }

    private void Begin(int tick)
    {
        // After a long silence the oldest packet counts as lost before its list is used again.
        if ((ushort)(_lastSent - _lastAnswered) >= Remembered - 1)
            Lose((ushort)(_lastAnswered + 1));
        _sendings[++_lastSent % Remembered].Clear();
        _writer.Begin(MessageKind.State);
        _writer.PutShort(_lastSent);
        _writer.PutShort(_lastSeen);
        _writer.PutBits(_seenBefore);
        _writer.PutShort(MessagesSeen);
        _writer.Put(tick);
    }

    private void WriteChanges(StateRecord record, in StateRecord.Progress sent)
    {
        _writer.Put((uint)record.Words.Length);
        for (var first = 0; first < record.Words.Length; first += 64)
        {
            var mask = 0ul;
            for (var word = first; word < Math.Min(first + 64, record.Words.Length); word++)
                mask |= record.IsToTell(word, sent) ? 1ul << word - first : 0;
            _writer.Put(mask);
            for (; mask != 0; mask &= mask - 1)
                _writer.Put((int)record.Words[first + BitOperations.TrailingZeroCount(mask)]);
        }
    }

    private static void ReadChanges(ref WireReader reader, StateRecord? record, IStateReceiver receiver)
    {
        var words = reader.ReadCount(StateRecord.MostWords);
        for (var first = 0; first < words; first += 64)
        for (var mask = reader.ReadULong(); mask != 0; mask &= mask - 1)
        {
            var word = first + BitOperations.TrailingZeroCount(mask);
            var value = (uint)reader.ReadInt();
            if (word < record?.Words.Length && record.Words[word] != value)
                receiver.Receive(record, word, value);
        }
    }

    private void TakeAnswers(ushort newest, uint before)
    {
        // An answer to a packet that was never sent can't be right.
        if ((short)(_lastSent - newest) < 0)
            throw new WireException("an answer to nothing");

        for (var number = (ushort)(_lastAnswered + 1); (short)(newest - number) >= 0; number++)
        {
            var back = newest - number & ushort.MaxValue;
            if (back == 0 || back <= 32 && (before >> back - 1 & 1) != 0)
                (_lastAnswered, Answers) = (number, Answers + 1);
            else
                Lose(number);
        }
    }

    private void Lose(ushort number)
    {
        LostPackets++;
        _lastAnswered = number;
        foreach (var (record, since) in _sendings[number % Remembered])
        {
            ref var sent = ref record.Sent[place];
            sent.Newest = Math.Min(sent.Newest, since);
            sent.Before = Math.Min(sent.Before, since);
        }
    }

    private readonly record struct Sending(StateRecord Record, int Since);
}
