namespace Engine;

/// <summary>How long the old pose takes to give way: in seconds, or as a part of the new state's length.</summary>
internal readonly record struct Fade(float Seconds, float Part = 0)
{
    public bool IsNone => Seconds <= 0 && Part <= 0;
}
