using Sessions;

namespace Engine;

/// <summary>
/// Makes the tree below it one object of a match. Put it on the root of what <see cref="NetworkRunner.Spawn"/> makes;
/// outside a match it does nothing.
/// </summary>
[Order(NetworkObject.Turn)]
public sealed class NetworkObject : Component
{
    /// <summary>
    /// The order of shared objects. What a match must have before they come to life needs a lower one.
    /// </summary>
    public const int Turn = -10_000;

    private readonly List<NetworkBehaviour> _behaviours = [];

    /// <summary>What becomes of the object when its player leaves the match.</summary>
    public LeaveRule OnLeave { get; set; } = LeaveRule.ToMaster;

    /// <summary>True if it belongs to this game alone even during a match.</summary>
    public bool LocalOnly { get; set; }

    /// <summary>
    /// Classes of components for the game of the object's player only, such as those that save or that fill the screen.
    /// The copies in other games are made without them.
    /// </summary>
    public IReadOnlyList<Type> OnlyForPlayer { get; set; } = [];

    /// <summary>The match it has entered.</summary>
    [Runtime]
    public NetworkRunner? Runner { get; private set; }

    /// <summary>The number of the object. It is the same on every peer; 0 outside a match.</summary>
    public uint Id => Record?.Id ?? 0;

    /// <summary>The player whose game decides over the object.</summary>
    public PlayerRef StateAuthority => new(Record?.Authority ?? 0);

    /// <summary>The player who steers it, if one does.</summary>
    public PlayerRef InputAuthority => new(Record?.Steerer ?? 0);

    public bool IsSpawned => Runner != null;

    /// <summary>True if its player was lost and may come back. Meanwhile it is inactive.</summary>
    public bool IsHeld => Record is { IsHeld: true };

    /// <summary>True if a player of another game steers it.</summary>
    public bool IsOfFellow => IsSpawned && !InputAuthority.IsNone && InputAuthority != Runner!.LocalPlayer;

    [Runtime]
    internal StateRecord? Record { get; private set; }

    /// <summary>The words and texts of all its parts.</summary>
    internal (int Words, int Texts) Size =>
        (_behaviours.Sum(static part => part.Size.Words), _behaviours.Sum(static part => part.Size.Texts));

    protected override void OnCreate()
    {
        Collect();
        if (IsSpawned || LocalOnly || NetworkRunner.Current is null)
            return;
        foreach (var part in _behaviours)
            part.Close();
    }

    /// <summary>
    /// Finds its parts, if need be before the object comes to life. Parts below another shared object belong to that
    /// one.
    /// </summary>
    internal void Collect()
    {
        if (_behaviours.Count > 0)
            return;
        foreach (var part in GetAllInChildren<NetworkBehaviour>(inactive: true))
            if (part.GetInParents<NetworkObject>(inactive: true) == this)
                _behaviours.Add(part);
        for (var i = 0; i < _behaviours.Count; i++)
            (_behaviours[i].Object, _behaviours[i].Number) = (this, (byte)i);
    }

    /// <summary>
    /// An object that is destroyed without being despawned leaves the match while its parts still work.
    /// </summary>
    protected override void OnDisable()
    {
        if (!this.Exists())
            Runner?.Despawn(this);
    }

    /// <summary>This is for an object that was inactive before.</summary>
    protected override void OnDestroy() => Runner?.Despawn(this);

    internal void Attach(NetworkRunner runner, StateRecord record)
    {
        (Runner, Record, record.Owner) = (runner, record, this);
        ForAll(record, static (part, record, word, text) => part.Attach(record, word, text));
    }

    /// <summary>Gives the record the state that the object has.</summary>
    internal void CopyTo(StateRecord record) =>
        ForAll(record, static (part, record, word, text) => part.CopyTo(record, word, text));

    /// <returns>The words and texts that differ between the record and the object.</returns>
    internal (List<int> Words, List<int> Texts) FindDifferences(StateRecord record)
    {
        var own = new StateRecord(record.Id, record.Words.Length, record.Texts.Length);
        CopyTo(own);
        return (Compare(own.Words, record.Words), Compare(own.Texts, record.Texts));
    }

    /// <summary>From now on its state can be read. It can be changed as soon as it is known who decides.</summary>
    internal void Wait()
    {
        foreach (var part in _behaviours)
            part.Wait();
    }

    /// <summary>Its components go back to what they are outside a match, but keep their state.</summary>
    internal void Leave()
    {
        Record?.Owner = null;
        (Runner, Record) = (null, null);
        foreach (var part in _behaviours)
            part.Detach();
    }

    internal void Tell(Action<Component> call)
    {
        foreach (var part in _behaviours)
            if (!IsDestroyedAlone(part))
                Game.Current.Guard(part, call);
    }

    internal void TellPassed(PlayerRef before) =>
        Tell(component => ((NetworkBehaviour)component).ChangeAuthority(before));

    internal void TellChanged(IReadOnlyList<int> words)
    {
        foreach (var part in _behaviours)
            try
            {
                if (!IsDestroyedAlone(part))
                    part.TellChanged(words);
            }
            catch (Exception error)
            {
                Game.Current.Report(error, part);
            }
    }

    internal void TellTextChanged(int text) => Tell(component => ((NetworkBehaviour)component).TellTextChanged(text));

    internal void Receive(PlayerRef sender, ref WireReader reader)
    {
        var part = _behaviours[reader.ReadCount(_behaviours.Count - 1)];
        var call = reader.ReadByte();
        var arguments = new NetworkCallReader(reader);
        if (IsDestroyedAlone(part))
            return;
        try
        {
            part.TakeCall(call, sender, ref arguments);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, part);
        }
    }

    private static List<int> Compare<T>(T[] own, T[] others) =>
        [.. Enumerable.Range(0, own.Length).Where(i => !EqualityComparer<T>.Default.Equals(own[i], others[i]))];

    private void ForAll(StateRecord record, Action<NetworkBehaviour, StateRecord, int, int> act)
    {
        var (word, text) = (0, 0);
        foreach (var part in _behaviours)
        {
            act(part, record, word, text);
            word += part.Size.Words;
            text += part.Size.Texts;
        }
    }

    private static bool IsDestroyedAlone(NetworkBehaviour part) => (part.Life & Life.Condemned) != 0;
}
