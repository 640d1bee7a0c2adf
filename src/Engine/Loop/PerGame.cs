namespace Engine;

/// <summary>
/// A static value that belongs to the running game: write <c>static readonly PerGame&lt;T&gt;</c> instead of a
/// static field.
/// </summary>
/// <param name="first">Makes the first value of each game when it is first read.</param>
public sealed class PerGame<T>(Func<T>? first = null)
{
    private readonly int _slot = PerGameSlots.Take();

    public T Value
    {
        get => Find().Value;
        set => Find().Value = value;
    }

    public ref T Ref => ref Find().Value;

    private Box Find()
    {
        var slots = Game.Current.Slots;
        return _slot < slots.Length && slots[_slot] is Box box ? box : Make(Game.Current);
    }

    private Box Make(Game game)
    {
        var box = new Box();
        if (first != null)
            box.Value = first();
        if (_slot >= game.Slots.Length)
            Array.Resize(ref game.Slots, _slot * 2);
        game.Slots[_slot] = box;
        return box;
    }

    private sealed class Box
    {
        public T Value = default!;
    }
}

/// <summary>Numbers the values of all types, each once in the process.</summary>
internal static class PerGameSlots
{
    [ProcessWide("only numbers values")]
    private static int _last;

    public static int Take() => Interlocked.Increment(ref _last);
}
