using System.ComponentModel;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Sessions;

namespace Engine;

/// <summary>
/// A component that players of a match share. Without a match the same code runs alone: properties and remote calls
/// are plain ones, and this game is the authority over everything.
/// </summary>
public abstract class NetworkBehaviour : Component
{
    private uint[] _words;
    private string[] _texts;
    private int _firstWord;
    private int _firstText;
    private StateRecord? _record;
    private Access _access;

    protected NetworkBehaviour()
    {
        var (words, texts) = StateSize;
        _words = words == 0 ? [] : new uint[words];
        _texts = new string[texts];
        Array.Fill(_texts, "");
        SetDefaults();
    }

    /// <summary>What can be done with the state.</summary>
    private enum Access
    {
        Open,

        /// <summary>The state is shown, but it is still unknown who decides over it.</summary>
        ReadOnly,

        /// <summary>A shared object that hasn't entered the match yet has no state.</summary>
        None,
    }

    /// <summary>The shared object that this component belongs to; null if it isn't shared.</summary>
    [Runtime]
    public NetworkObject? Object { get; internal set; }

    public NetworkRunner? Runner => Object?.Runner;

    /// <summary>Whether it takes part in a match. Never without one.</summary>
    public bool IsSpawned => Object is { IsSpawned: true };

    /// <summary>Whether this game decides over the object: always without a match.</summary>
    public bool HasStateAuthority => IsSpawned ? Object!.StateAuthority == Runner!.LocalPlayer : _access == Access.Open;

    /// <summary>True if another game decides over the object, and this one shows what it is told.</summary>
    public bool IsFollowing => IsSpawned && !HasStateAuthority;

    /// <summary>Whether the player of this game steers the object: always without a match.</summary>
    public bool HasInputAuthority => IsSpawned ? Object!.InputAuthority == Runner!.LocalPlayer : _access == Access.Open;

    /// <summary>Called when the object has entered the match. Never called without one.</summary>
    protected virtual void Spawned() { }

    /// <summary>Called when the object leaves the match. Its state can still be read.</summary>
    protected virtual void Despawned() { }

    /// <summary>Called 30 times a second, where this game has the state authority.</summary>
    protected virtual void NetworkTick() { }

    /// <summary>
    /// Called when another player has become the state authority. In his game <see cref="HasStateAuthority"/> is
    /// already true.
    /// </summary>
    protected virtual void AuthorityChanged(PlayerRef before) { }

    internal static readonly Action<Component> CallSpawned = static component =>
        ((NetworkBehaviour)component).Spawned();

    internal static readonly Action<Component> CallDespawned = static component =>
        ((NetworkBehaviour)component).Despawned();

    /// <summary>Its place among those of its object.</summary>
    internal byte Number { get; set; }

    internal (int Words, int Texts) Size => StateSize;

    internal void Tick()
    {
        if (HasStateAuthority)
            NetworkTick();
    }

    internal void ChangeAuthority(PlayerRef before) => AuthorityChanged(before);

    internal void Close() => _access = Access.None;

    /// <summary>From now on its state lies in the object's record.</summary>
    internal void Attach(StateRecord record, int firstWord, int firstText)
    {
        (_words, _firstWord, _texts, _firstText) = (record.Words, firstWord, record.Texts, firstText);
        (_record, _access) = (record, Access.Open);
    }

    internal void CopyTo(StateRecord record, int firstWord, int firstText)
    {
        _words.AsSpan(_firstWord, Size.Words).CopyTo(record.Words.AsSpan(firstWord));
        _texts.AsSpan(_firstText, Size.Texts).CopyTo(record.Texts.AsSpan(firstText));
    }

    /// <summary>Keeps the last state that it knew.</summary>
    internal void Detach()
    {
        _words = _words.AsSpan(_firstWord, Size.Words).ToArray();
        _texts = _texts.AsSpan(_firstText, Size.Texts).ToArray();
        (_firstWord, _firstText, _record, _access) = (0, 0, null, Access.Open);
    }

    internal void Wait() => _access = Access.ReadOnly;

    /// <summary>Reports words that have come from another game. A value of several words is reported once.</summary>
    /// <param name="words">The words of the whole object, in rising order.</param>
    internal void TellChanged(IReadOnlyList<int> words)
    {
        var last = -1;
        foreach (var word in words)
        {
            if (word < _firstWord || word >= _firstWord + Size.Words)
                continue;
            var property = PropertyOf(word - _firstWord);
            if (property != last)
                Tell(last = property);
        }
    }

    internal void TellTextChanged(int text)
    {
        if (text >= _firstText && text < _firstText + Size.Texts)
            Tell(~(text - _firstText));
    }

    internal void TakeCall(int call, PlayerRef sender, ref NetworkCallReader arguments) =>
        Receive(call, sender, ref arguments);

    // The members from here on are for the generated half of the classes.

    /// <summary>Words and texts of this class and those above it.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual (int Words, int Texts) StateSize => default;

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual void SetDefaults() { }

    /// <param name="number">The first word of the property, or the complement of its text's place.</param>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual string NameOfState(int number) => "";

    /// <returns>The first word of the property that has this one.</returns>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual int PropertyOf(int word) => word;

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual void StateChanged(int number) { }

    /// <summary>Runs the body of a remote call that another game has sent.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected virtual void Receive(int call, PlayerRef sender, ref NetworkCallReader arguments) { }

    /// <summary>Whether the body of a remote call has to run here as well.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected bool RunsHere(From from, To to) =>
        !IsSpawned || Allows(from, Runner!.LocalPlayer) && (to == To.All || HasStateAuthority);

    /// <returns>The call to send; null when no other game needs to hear of it.</returns>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected NetworkCall? BeginCall(int call, From from, To to, string name)
    {
        if (_access == Access.None)
            throw new InvalidOperationException($"{GetType().Name}.{name} was called before Spawned().");
        if (!IsSpawned || to == To.StateAuthority && HasStateAuthority || !Allows(from, Runner!.LocalPlayer))
            return null;
        return Runner.BeginCall(_record!, Number, call, isForAll: to == To.All);
    }

    /// <summary>Whether a call from that player may run here.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected bool Obeys(PlayerRef sender, From from, To to) =>
        Allows(from, sender) && (to == To.All || HasStateAuthority);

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
    protected Quaternion ReadQuaternion(int place) =>
        NetworkWord.ToTurn(Word(place), Word(place + 1), Word(place + 2), Word(place + 3));

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected PlayerRef ReadPlayer(int place) => new((byte)Word(place));

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected TickTimer ReadTimer(int place) => new((int)Word(place));

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected string ReadText(int place) =>
        _access == Access.None ? throw NotSpawned(~place) : _texts[_firstText + place];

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
        if (_access == Access.None)
            throw NotSpawned(~place);

        value ??= "";
        if (value.Length > capacity)
            value = value[..capacity];
        if (_texts[_firstText + place] == value || !HasStateAuthority)
            return;
        _texts[_firstText + place] = value;
        if (_record is not null)
            Runner?.ShareText(_record, _firstText + place);
        Tell(~place);
    }

    /// <summary>Reads a struct of such values, as it lies in memory.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)]
    protected T ReadStruct<T>(int place)
        where T : unmanaged
    {
        Word(place);
        var bytes = MemoryMarshal.AsBytes(_words.AsSpan(_firstWord + place));
        // Another game may have written anything.
        return FloatsOf<T>.AreNumbers(bytes) ? MemoryMarshal.Read<T>(bytes) : default;
    }

    [EditorBrowsable(EditorBrowsableState.Never)]
    protected void WriteStruct<T>(int place, T value)
        where T : unmanaged
    {
        Span<uint> words = stackalloc uint[(Unsafe.SizeOf<T>() + sizeof(uint) - 1) / sizeof(uint)];
        words.Clear();
        MemoryMarshal.Write(MemoryMarshal.AsBytes(words), value);
        Write(place, words);
    }

    private void Write(int place, ReadOnlySpan<uint> words)
    {
        if (_access == Access.None)
            throw NotSpawned(place);

        var current = _words.AsSpan(_firstWord + place, words.Length);
        if (current.SequenceEqual(words) || !HasStateAuthority)
            return;
        if (_record is null)
            words.CopyTo(current);
        else
            for (var i = 0; i < words.Length; i++)
                Runner!.Share(_record, _firstWord + place + i, words[i]);
        Tell(PropertyOf(place));
    }

    private uint Word(int place) => _access == Access.None ? throw NotSpawned(place) : _words[_firstWord + place];

    /// <summary>Values that are set before the object has come to life are its first state, not a change.</summary>
    private void Tell(int number)
    {
        if ((Life & Life.Created) != 0)
            StateChanged(number);
    }

    private bool Allows(From from, PlayerRef player)
    {
        var role = Object!.StateAuthority == player ? From.StateAuthority : 0;
        if (Object.InputAuthority == player)
            role |= From.InputAuthority;
        return (from & (role == 0 ? From.Others : role)) != 0;
    }

    private InvalidOperationException NotSpawned(int number) =>
        new(
            $"{GetType().Name}.{NameOfState(number < 0 ? number : PropertyOf(number))} can't be used before Spawned()."
        );
}
