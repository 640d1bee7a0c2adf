namespace Engine;

/// <summary>
/// Counts the ticks that networked objects live by. In a match all peers count the same; without one they follow the
/// game's time, so they stand still while it is paused.
/// </summary>
public sealed class NetworkClock
{
    public const int TicksPerSecond = 30;
    public const float TickSeconds = 1f / TicksPerSecond;

    private const int MostTicksPerFrame = 5;

    private float _time;

    public static NetworkClock Current => Game.Current.NetworkClock;

    public int Tick { get; private set; } = 1;

    /// <summary>Seconds since the first tick.</summary>
    public double Time => Tick * (double)TickSeconds;

    internal void Advance(Game game)
    {
        var runner = NetworkRunner.Current;
        runner?.Receive();
        var reached = runner?.Advance(runner.KeepsRealTime ? game.Clock.RealDelta : game.Clock.Delta);
        var before = Tick;
        if (runner is { KeepsRealTime: true })
        {
            // Whoever was held up lets go what it has missed: the others have gone on.
            Tick = Math.Clamp(Tick, reached!.Value - MostTicksPerFrame, reached.Value);
            while (Tick < reached)
                Count(game);
        }
        else
        {
            for (_time += game.Clock.Delta; _time >= TickSeconds * 0.9999f; _time -= TickSeconds)
                Count(game);
        }
        if (Tick != before)
            NetworkRunner.Current?.Send(Tick);
    }

    private void Count(Game game)
    {
        Tick++;
        game.Calls.Run(game, Component.Phase.NetworkTick);
    }
}
