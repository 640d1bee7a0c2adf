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
        get => (Find() ?? MakeFirst()).Value;
        set
        {
            // A value that is set before it was ever read needs no first one, which may be costly to make.
            if (Find() is { } box)
                box.Value = value;
            else
                Keep(value);
        }
    }

    public ref T Ref => ref (Find() ?? MakeFirst()).Value;

    private Box? Find()
    {
        var slots = Game.Current.Slots;
        return _slot < slots.Length ? slots[_slot] as Box : null;
    }

    private Box MakeFirst() => Keep(first == null ? default! : first());

    private Box Keep(T value)
    {
        var game = Game.Current;
        if (_slot >= game.Slots.Length)
            Array.Resize(ref game.Slots, _slot * 2);
        var box = new Box(value);
        game.Slots[_slot] = box;
        return box;
    }

    private sealed class Box(T value)
    {
        public T Value = value;
    }
}

/// <summary>Numbers the values of all types, each once in the process.</summary>
internal static class PerGameSlots
{
    [ProcessWide("only numbers values")]
    private static int _last;

    public static int Take() => Interlocked.Increment(ref _last);
}
