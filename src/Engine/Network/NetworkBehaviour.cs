using System.ComponentModel;

namespace Engine;

/// <summary>
/// A component that players of a match share. Without a match the same code runs alone: properties and remote calls
/// are plain ones, and this game is the authority over everything.
/// </summary>
public abstract class NetworkBehaviour : Component
{
    private readonly uint[] _words;
    private readonly string[] _texts;
    private bool _isClosed;

    protected NetworkBehaviour()
    {
        var (words, texts) = StateSize;
        _words = words == 0 ? [] : new uint[words];
        _texts = new string[texts];
        Array.Fill(_texts, "");
        SetDefaults();
    }

    /// <summary>The shared object that this component belongs to; null if it isn't shared.</summary>
    [Runtime]
    public NetworkObject? Object { get; internal set; }

    public NetworkRunner? Runner => Object?.Runner;

    /// <summary>Whether it takes part in a match. Never without one.</summary>
    public bool IsSpawned => Object is { IsSpawned: true };

    /// <summary>Whether this game decides over the object: always without a match.</summary>
    public bool HasStateAuthority => IsSpawned ? Object!.StateAuthority == Runner!.LocalPlayer : !_isClosed;

    /// <summary>Whether the player of this game steers the object: always without a match.</summary>
    public bool HasInputAuthority => IsSpawned ? Object!.InputAuthority == Runner!.LocalPlayer : !_isClosed;

    /// <summary>The object has entered the match. Never called without one.</summary>
    protected virtual void Spawned() { }

    /// <summary>The object leaves the match; its state can still be read.</summary>
    protected virtual void Despawned() { }

    /// <summary>30 times a second of game time, where this game has the state authority.</summary>
    protected virtual void NetworkTick() { }

    /// <summary>Another player has become the state authority; there <see cref="HasStateAuthority"/> is already true.</summary>
    protected virtual void AuthorityChanged(PlayerRef before) { }

    internal static readonly Action<Component> CallSpawned = static component =>
        ((NetworkBehaviour)component).Spawned();

    internal static readonly Action<Component> CallDespawned = static component =>
        ((NetworkBehaviour)component).Despawned();

    internal void Tick()
    {
        if (HasStateAuthority)
            NetworkTick();
    }

    internal void ChangeAuthority(PlayerRef before) => AuthorityChanged(before);

    /// <summary>A shared object that hasn't entered the match yet has no state.</summary>
    internal void Close() => _isClosed = true;

    internal void Open() => _isClosed = false;

    // What follows is for the generated half of the classes.

    /// <summary>Words and texts of this class and those above it.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual (int Words, int Texts) StateSize => default;

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual void SetDefaults() { }

    /// <param name="number">The first word of the property, or the complement of its text's place.</param>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual string NameOfState(int number) => "";

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual void StateChanged(int number) { }

    /// <summary>Hands a remote call on and tells whether its body has to run here as well.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected bool RunsHere(From from, To to, string name)
    {
        if (_isClosed)
            throw new InvalidOperationException($"{GetType().Name}.{name} was called before Spawned().");
        return !IsSpawned || IsAllowed(from) && (to == To.All || HasStateAuthority);
    }

    /// <summary>Other peers in this process for which the body of a remote call has to run, one after the other.</summary>
    /// <param name="peer">0 for the first one.</param>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected NetworkBehaviour? NextPeer(From from, To to, ref int peer)
    {
        if (!IsSpawned || !IsAllowed(from))
            return null;

        while (peer < Runner!.Peers.Count)
        {
            var other = Runner.Peers[peer++];
            if (other == Runner || other.Find(Object!.Id)?.CopyOf(this) is not { } copy)
                continue;
            if (to == To.All || copy.HasStateAuthority)
                return copy;
        }
        return null;
    }

    /// <summary>What a copy begins with.</summary>
    internal void TakeState(NetworkBehaviour other)
    {
        other._words.CopyTo(_words, 0);
        other._texts.CopyTo(_texts, 0);
    }

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected int ReadInt(int place) => (int)Word(place);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected uint ReadUInt(int place) => Word(place);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected bool ReadBool(int place) => Word(place) != 0;

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected float ReadFloat(int place) => NetworkWord.ToFloat(Word(place));

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected Vector2 ReadVector2(int place) => new(ReadFloat(place), ReadFloat(place + 1));

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected Vector3 ReadVector3(int place) => new(ReadFloat(place), ReadFloat(place + 1), ReadFloat(place + 2));

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected Quaternion ReadQuaternion(int place)
    {
        var x = NetworkWord.ToPart(Word(place));
        var y = NetworkWord.ToPart(Word(place + 1));
        var z = NetworkWord.ToPart(Word(place + 2));
        var w = NetworkWord.ToPart(Word(place + 3));
        var turn = new Quaternion(x, y, z, w);
        return turn == default ? Quaternion.Identity : Quaternion.Normalize(turn);
    }

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected PlayerRef ReadPlayer(int place) => new((byte)Word(place));

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected TickTimer ReadTimer(int place) => new((int)Word(place));

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected string ReadText(int place)
    {
        if (_isClosed)
            throw NotSpawned(~place);
        return _texts[place];
    }

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, int value) => Write(place, [(uint)value]);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, uint value) => Write(place, [value]);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, bool value) => Write(place, [value ? 1u : 0]);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, float value) => Write(place, [NetworkWord.FromFloat(value)]);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, Vector2 value) =>
        Write(place, [NetworkWord.FromFloat(value.X), NetworkWord.FromFloat(value.Y)]);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, Vector3 value) =>
        Write(place, [NetworkWord.FromFloat(value.X), NetworkWord.FromFloat(value.Y), NetworkWord.FromFloat(value.Z)]);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, Quaternion value) =>
        Write(
            place,
            [
                NetworkWord.FromPart(value.X),
                NetworkWord.FromPart(value.Y),
                NetworkWord.FromPart(value.Z),
                NetworkWord.FromPart(value.W),
            ]
        );

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, PlayerRef value) => Write(place, [value.Number]);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, TickTimer value) => Write(place, [(uint)value.Target]);

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void Write(int place, string? value, int capacity)
    {
        if (_isClosed)
            throw NotSpawned(~place);

        value ??= "";
        if (value.Length > capacity)
            value = value[..capacity];
        if (_texts[place] == value || !HasStateAuthority)
            return;
        _texts[place] = value;
        Tell(~place);
        for (var peer = 0; NextPeer(From.All, To.All, ref peer) is { } copy; )
        {
            copy._texts[place] = value;
            copy.Tell(~place);
        }
    }

    private void Write(int place, ReadOnlySpan<uint> words)
    {
        if (_isClosed)
            throw NotSpawned(place);

        var current = _words.AsSpan(place, words.Length);
        if (current.SequenceEqual(words) || !HasStateAuthority)
            return;
        words.CopyTo(current);
        Tell(place);
        for (var peer = 0; NextPeer(From.All, To.All, ref peer) is { } copy; )
        {
            words.CopyTo(copy._words.AsSpan(place));
            copy.Tell(place);
        }
    }

    private uint Word(int place) => _isClosed ? throw NotSpawned(place) : _words[place];

    /// <summary>What is set before the object has come to life is its first state, not a change.</summary>
    private void Tell(int number)
    {
        if ((Life & Life.Created) != 0)
            StateChanged(number);
    }

    private bool IsAllowed(From from)
    {
        var mine = HasStateAuthority ? From.StateAuthority : 0;
        if (HasInputAuthority)
            mine |= From.InputAuthority;
        return (from & (mine == 0 ? From.Others : mine)) != 0;
    }

    private InvalidOperationException NotSpawned(int number) =>
        new($"{GetType().Name}.{NameOfState(number)} can't be used before Spawned().");
}
