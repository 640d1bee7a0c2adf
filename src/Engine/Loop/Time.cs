namespace Engine;

/// <summary>The clock of the running game, for short reading.</summary>
public static class Time
{
    /// <summary>Seconds of game time since the last frame.</summary>
    public static float Delta => Game.Current.Clock.Delta;

    /// <summary>Real seconds since the last frame; goes on while the game stands still.</summary>
    public static float RealDelta => Game.Current.Clock.RealDelta;

    /// <summary>The length of a physics step in game time.</summary>
    public static float FixedDelta => Game.Current.Clock.FixedDelta;

    /// <inheritdoc cref="Clock.Now"/>
    public static double Now => Game.Current.Clock.Now;

    /// <inheritdoc cref="Clock.RealNow"/>
    public static double RealNow => Game.Current.Clock.RealNow;

    /// <summary>The number of the frame, from 1.</summary>
    public static int Frame => Game.Current.Clock.Frame;

    public static float Scale
    {
        get => Game.Current.Clock.Scale;
        set => Game.Current.Clock.Scale = value;
    }
}
