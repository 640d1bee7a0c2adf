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
    private int _reached;

    public static NetworkClock Current => Game.Current.NetworkClock;

    public int Tick { get; private set; } = 1;

    /// <summary>Seconds since the first tick.</summary>
    public double Time => Tick * (double)TickSeconds;

    /// <summary>Goes on from the match's present time, by which this game times all that it finds there.</summary>
    internal void Enter(int tick) => Tick = tick;

    internal void Advance(Game game)
    {
        NetworkRunner.Connected?.Receive();
        var runner = NetworkRunner.Connected;
        var reached = runner?.Advance(runner.IsAmongOthers ? game.Clock.RealDelta : game.Clock.Delta) ?? 0;
        var before = Tick;
        if (runner is { KeepsRealTime: true })
        {
            // A game that was held up leaves out the ticks that it has missed: the others have gone on.
            Tick = Math.Clamp(Tick, reached - MostTicksPerFrame, reached);
            while (Tick < reached)
                Count(game);
        }
        else
        {
            for (_time += game.Clock.Delta; _time >= TickSeconds * 0.9999f; _time -= TickSeconds)
                Count(game);
        }
        // A game that still waits for the others lives by its own time. That may stand still, but the game must not
        // fall silent.
        if (NetworkRunner.Current is null ? reached != _reached : Tick != before)
            NetworkRunner.Connected?.Send(Tick);
        _reached = reached;
    }

    private void Count(Game game)
    {
        Tick++;
        NetworkRunner.Current?.AskForInput();
        game.Calls.Run(game, Component.Phase.NetworkTick);
    }
}
