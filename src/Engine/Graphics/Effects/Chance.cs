namespace Engine;

/// <summary>
/// Cheap random numbers for effects. A picture must come out the same each time, but nothing else depends on them.
/// </summary>
internal struct Chance(uint seed)
{
    private uint _state = seed * 2654435769 | 1;

    /// <summary>0 to just below 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (_state >> 8) / 16777216f;
    }

    public float Next(Between range) => range.At(Next());

    public Vector3 Direction()
    {
        var height = Next() * 2 - 1;
        var turn = Next() * MathF.Tau;
        var side = MathF.Sqrt(1 - height * height);
        return new(side * MathF.Cos(turn), height, side * MathF.Sin(turn));
    }
}
