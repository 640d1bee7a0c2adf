namespace Kits;

/// <summary>Random numbers for sound: fast, and the same for the same seed on every machine.</summary>
public struct SoundRandom
{
    private uint _state;

    public SoundRandom(int seed)
    {
        _state = (uint)seed * 2654435761u + 0x9E3779B9u;
        if (_state == 0)
            _state = 1;
        for (int i = 0; i < 4; i++)
            Next();
    }

    public uint Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return _state;
    }

    public int NextSeed() => (int)(Next() >> 1);

    /// <summary>A number from -1 to 1, for white noise.</summary>
    public float Noise() => (int)Next() * (1f / 2147483648f);

    /// <summary>A number from 0 to 1.</summary>
    public float Share() => (Next() >> 8) * (1f / 16777216f);

    public float Between(float low, float high) => low + (high - low) * Share();

    public int Below(int count) => (int)(Next() % (uint)count);
}
