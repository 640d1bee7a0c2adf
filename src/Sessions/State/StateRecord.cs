namespace Sessions;

/// <summary>
/// One shared object as plain words and texts, each word with the version in which it last changed. Games and the
/// server keep the same record, so the server needs to know nothing of what it stands for.
/// </summary>
public sealed class StateRecord(uint id, int words, int texts)
{
    public const int MostWords = 160;
    public const int MostTexts = 16;
    public const int LongestText = 256;

    /// <summary>The id of no object.</summary>
    internal const uint NoId = 0;

    /// <summary>Versions between two changes. A word that changes again sooner is sent once.</summary>
    private const int Often = 4;

    /// <summary>The most bytes that tell how to make the object.</summary>
    private const int LongestOrigin = 160;

    /// <summary>
    /// Objects of a scene have ids below this. These consist of the scene's number and the object's place in it.
    /// </summary>
    private const uint FirstSpawned = 1 << SpawnBits;
    private const int SpawnBits = 20;
    private const int SceneBits = 12;

    /// <summary>The versions in which the words had changed before their last change.</summary>
    private readonly int[] _earlier = new int[words];

    public uint Id => id;

    public uint[] Words { get; } = new uint[words];
    public string[] Texts { get; } = CreateTexts(texts);

    /// <summary>The template and the place where the object begins. Only the games use it.</summary>
    public byte[] Origin { get; set; } = [];

    /// <summary>The number of the player whose game decides over it.</summary>
    public byte Authority { get; set; }

    /// <summary>The number of the player who steers it; 0 for none.</summary>
    public byte Steerer { get; set; }

    public LeaveRule OnLeave { get; set; }

    /// <summary>True if the player who steers it has left, and may come back.</summary>
    public bool IsHeld { get; set; }

    public bool IsOfScene => IsIdOfScene(id);

    /// <summary>The game's own data for it.</summary>
    public object? Owner { get; set; }

    /// <summary>The size in words, with texts as long as they may become.</summary>
    internal int Size => Words.Length + Texts.Length * LongestText * sizeof(char) / sizeof(uint);

    internal int[] Versions { get; } = new int[words];

    internal int LastVersion { get; private set; }

    /// <summary>The words in the packet that is being read.</summary>
    internal List<int> Changed { get; } = [];

    /// <summary>What each of the other players has been sent of it.</summary>
    internal Progress[] Sent { get; } = new Progress[SessionHall.MostPlayers];

    /// <summary>
    /// The number of messages that the owner must have seen before its changes count. What it sent earlier, it sent as
    /// a former owner.
    /// </summary>
    internal int GrantedAt { get; set; }

    /// <param name="visit">The number that the server gave the player for this stay.</param>
    public static uint IdOfSpawned(uint visit, uint count) => visit << SpawnBits | count & FirstSpawned - 1;

    /// <param name="scene">The number of the scene in the session.</param>
    public static uint IdInScene(int scene, int place) => (uint)(scene << SceneBits | place) & FirstSpawned - 1;

    /// <summary>Whether a word is new to one of the other players.</summary>
    internal bool IsToTell(int word, in Progress sent)
    {
        var version = Versions[word];
        return version > sent.Newest || version > sent.Before && version - _earlier[word] > Often;
    }

    internal bool HasToTell(in Progress sent)
    {
        if (LastVersion > sent.Before)
            for (var word = 0; word < Versions.Length; word++)
                if (IsToTell(word, sent))
                    return true;
        return false;
    }

    internal bool IsIn(int scene) => id >> SceneBits == IdInScene(scene, 0) >> SceneBits;

    internal static bool IsIdOfScene(uint id) => id < FirstSpawned;

    /// <summary>
    /// The number of the stay in which its maker has made it; 0 for objects that the scene has brought.
    /// </summary>
    internal uint Visit => id >> SpawnBits;

    internal void Change(int word, uint value, int version)
    {
        Words[word] = value;
        if (Versions[word] != version)
            _earlier[word] = Versions[word];
        Versions[word] = LastVersion = version;
    }

    /// <summary>From now on only new changes have to be sent.</summary>
    internal void ForgetChanges()
    {
        Array.Clear(Versions);
        Array.Clear(_earlier);
        LastVersion = 0;
    }

    internal void WriteBirth(WireWriter writer)
    {
        writer.Put(id);
        writer.Put((uint)Words.Length);
        writer.Put((uint)Texts.Length);
        writer.Put(Authority);
        writer.Put(Steerer);
        writer.Put((byte)OnLeave);
        writer.Put(IsHeld);
        writer.Put((uint)Origin.Length);
        writer.Put(Origin);
        WriteState(writer);
    }

    internal static StateRecord ReadBirth(ref WireReader reader)
    {
        var record = new StateRecord(reader.ReadUInt(), reader.ReadCount(MostWords), reader.ReadCount(MostTexts))
        {
            Authority = reader.ReadByte(),
            Steerer = reader.ReadByte(),
            OnLeave = (LeaveRule)Math.Min(reader.ReadByte(), (byte)LeaveRule.Hold),
            IsHeld = reader.ReadBool(),
            Origin = reader.Take(reader.ReadCount(LongestOrigin)).ToArray(),
        };
        record.ReadState(ref reader);
        return record;
    }

    internal void WriteState(WireWriter writer)
    {
        for (var first = 0; first < Words.Length; first += 64)
        {
            var group = Words.AsSpan(first, Math.Min(64, Words.Length - first));
            var mask = 0ul;
            for (var i = 0; i < group.Length; i++)
                mask |= group[i] == 0 ? 0 : 1ul << i;
            writer.Put(mask);
            for (; mask != 0; mask &= mask - 1)
                writer.Put((int)group[BitOperations.TrailingZeroCount(mask)]);
        }
        foreach (var text in Texts)
            writer.Put(text);
    }

    internal void ReadState(ref WireReader reader)
    {
        for (var first = 0; first < Words.Length; first += 64)
        {
            var group = Words.AsSpan(first, Math.Min(64, Words.Length - first));
            group.Clear();
            for (var mask = reader.ReadULong(); mask != 0; mask &= mask - 1)
            {
                var place = BitOperations.TrailingZeroCount(mask);
                if (place >= group.Length)
                    throw new WireException("there is no such word");
                group[place] = (uint)reader.ReadInt();
            }
        }
        for (var i = 0; i < Texts.Length; i++)
            Texts[i] = Cut(reader.ReadText());
    }

    internal static string Cut(string text) => text.Length > LongestText ? text[..LongestText] : text;

    private static string[] CreateTexts(int count)
    {
        var texts = new string[count];
        Array.Fill(texts, "");
        return texts;
    }

    /// <summary>The versions up to which one of the other players has been told.</summary>
    internal struct Progress
    {
        /// <summary>The version in the newest packet.</summary>
        public int Newest;

        /// <summary>
        /// The version in the packet before it. A change goes into two packets, so that a single loss costs no time.
        /// Words that are replaced all the time, such as the place of a player who walks, are sent once.
        /// </summary>
        public int Before;

        /// <summary>The message that told of the object; no state is sent before it has arrived.</summary>
        public int KnownFrom;
    }
}
