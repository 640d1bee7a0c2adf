namespace Engine;

/// <summary>A player of the match by number, from 1 on.</summary>
public readonly record struct PlayerRef(byte Number)
{
    public static PlayerRef None => default;

    public bool IsNone => Number == 0;

    public override string ToString() => IsNone ? "no player" : $"player {Number}";
}
