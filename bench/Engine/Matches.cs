/*
 * Runs a solo host and three further peers in one process, fills the match with walking fighters
 * and reports traffic and time. Traffic is read as the difference of running totals around a fixed
 * stretch of play, after the match has settled. Since one game step moves all peers, the tick
 * times cover them together, and the last measurement after the shutdown shows what remains
 * without a match.
 */
namespace Bench.Engine;

/// <summary>
/// Measures a match of four players with sixty enemies: the time of each frame, and the bytes that are sent.
/// </summary>
internal sealed class Matches : Section
{
    private const int Players = 4;
    private const int Enemies = 60;
    private const int Seconds = 20;
    /// <summary>
    /// A fraction type on purpose: it keeps Rate from dividing whole numbers and dropping the
    /// decimals.
    /// </summary>
    private const float Kilobyte = 1000;

    public override void Run(Game game)
    {
        var first = NetworkRunner.StartSolo();
        // The array is needed: without it, each walk over the query would add three more peers.
        var others = Enumerable.Range(1, Players - 1).Select(_ => first.AddPeer()).ToArray();
        for (var i = 0; i < Enemies; i++)
            first.Spawn(Walker, at: new(i % 10, 0, i / 10));
        first.Spawn(Walker, inputAuthority: first.LocalPlayer);
        foreach (var other in others)
            other.Spawn(Walker, inputAuthority: other.LocalPlayer);
        // Two seconds let the spawning go through first, so its burst is not counted as steady
        // traffic.
        game.RunFor(2);

        var (sent, received) = (first.Session.BytesSent, others[0].Session.BytesReceived);
        var otherSent = others[0].Session.BytesSent;
        game.RunFor(Seconds);
        Print("the game that leads sends", Rate(first.Session.BytesSent - sent));
        Print("each other one receives", Rate(others[0].Session.BytesReceived - received));
        Print("and sends", Rate(others[0].Session.BytesSent - otherSent));
        Measure("a tick of all four games and the server", () => game.Step(NetworkClock.TickSeconds));
        MeasureGarbage("a tick of all four games and the server", () => game.Step(NetworkClock.TickSeconds));
        first.Shutdown();
        Measure("a tick without a match", () => game.Step(NetworkClock.TickSeconds));
    }

    private static GameObject Walker() => new("Walker") { new NetworkObject(), new NetworkTransform(), new Fighter() };

    /// <summary>
    /// 400,000 bytes over the 20 seconds give 20.0 kB/s.
    /// </summary>
    private static string Rate(long bytes) => $"{bytes / Kilobyte / Seconds:0.0} kB/s";
}

/// <summary>Walks in circles and now and then loses a little health.</summary>
internal sealed partial class Fighter : NetworkBehaviour
{
    private float _way;

    [Networked(Default = 100)]
    public partial int Health { get; private set; }

    protected override void NetworkTick()
    {
        _way += .1f;
        // Turning by .1 and stepping .12 per tick makes a circle of radius 1.2, closed about every
        // 63 ticks.
        Transform.Position += new Vector3(MathF.Sin(_way), 0, MathF.Cos(_way)) * .12f;
        Transform.Rotation = Quaternion.CreateFromYawPitchRoll(_way, 0, 0);
        // True while the whole part of the way is 0, 7, 14 and so on: about ten ticks in a row out
        // of seventy, each costing one point.
        if ((int)_way % 7 == 0)
            Health--;
    }
}
