namespace Engine;

/// <summary>The clock of the running game, for short reading.</summary>
public static class Time
{
    /// <inheritdoc cref="Clock.Delta"/>
    public static float Delta => Game.Current.Clock.Delta;

    /// <summary>Real seconds since the last frame; goes on while the game stands still.</summary>
    public static float RealDelta => Game.Current.Clock.RealDelta;

    /// <inheritdoc cref="Clock.SmoothDelta"/>
    public static float SmoothDelta => Game.Current.Clock.SmoothDelta;

    /// <summary>The length of a physics step in game time.</summary>
    public static float FixedDelta => Game.Current.Clock.FixedDelta;

    /// <inheritdoc cref="Clock.Now"/>
    public static double Now => Game.Current.Clock.Now;

    /// <inheritdoc cref="Clock.RealNow"/>
    public static double RealNow => Game.Current.Clock.RealNow;

    /// <inheritdoc cref="Clock.SeenNow"/>
    public static double SeenNow => Game.Current.Clock.SeenNow;

    /// <summary>The number of the frame, from 1.</summary>
    public static int Frame => Game.Current.Clock.Frame;

    /// <summary>Game seconds since the last scene was loaded that replaced the others.</summary>
    public static double SinceLoad => Game.Current.Clock.Now - Game.Current.Scenes.LoadedAt;

    /// <inheritdoc cref="Clock.Scale"/>
    public static float Scale
    {
        get => Game.Current.Clock.Scale;
        set => Game.Current.Clock.Scale = value;
    }

    /// <summary>Asks for a speed of the game until the request is released; the slowest of all requests wins.</summary>
    public static TimeScaleRequest RequestScale(float scale) => Game.Current.Clock.TimeScale.Request(scale);
}
