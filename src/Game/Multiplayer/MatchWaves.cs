using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <param name="From">Where they come in, in the world.</param>
public sealed record MatchWave(EnemyTemplate Kind, int Count, Vector3 From);

/// <summary>
/// Sends one wave after another to what all players defend. The game that decides over it calls them; if it is lost, the next
/// one counts who is there and goes on.
/// </summary>
public sealed partial class MatchWaves : NetworkBehaviour
{
    /// <summary>They come one by one, and look round as often.</summary>
    private const float BeatSeconds = .8f;

    private TickTimer _beat;

    public required IReadOnlyList<MatchWave> Waves { get; init; }

    /// <summary>Whoever sees nobody goes there.</summary>
    public required LegacyHealth Defended { get; init; }

    /// <summary>From the last of one wave to the first of the next.</summary>
    public float SecondsBetween { get; set; } = 20;

    /// <summary>How many waves have come.</summary>
    [Networked]
    public partial int Come { get; private set; }

    [Networked]
    public partial int Beaten { get; private set; }

    [Networked]
    public partial TickTimer Next { get; private set; }

    /// <summary>Of the last wave, who is still to come.</summary>
    [Networked]
    private partial int Missing { get; set; }

    public bool IsWon => Beaten == Waves.Count;
    public WavesView View => new(Waves.Count, Come, Beaten);
    public bool IsOver => IsWon || Defended.IsDead;

    protected override void NetworkTick()
    {
        if (NetworkMapGameFlow.Instance is not { IsPlaying: true } || IsOver || _beat.IsRunning && !_beat.IsExpired)
            return;

        _beat = TickTimer.FromSeconds(BeatSeconds);
        var isAnybodyLeft = false;
        foreach (var one in Game.Current.Scenes.FindAll<EnemyInMatch>())
            isAnybodyLeft |= TrySending(one.Need<Enemy>());
        if (Missing > 0)
        {
            Call(Waves[Come - 1]);
            return;
        }
        if (!isAnybodyLeft)
            Beaten = Come;
        if (Next.IsExpired)
            (Come, Missing, Next) = (Come + 1, Waves[Come].Count, TickTimer.None);
        else if (Come < Waves.Count && !Next.IsRunning)
            Next = TickTimer.FromSeconds(SecondsBetween);
    }

    /// <returns>False for whoever has been beaten.</returns>
    private bool TrySending(Enemy enemy)
    {
        if (enemy.Health.IsDead)
            return false;

        enemy.SpawnPosition = enemy.PlaceOf(Defended.Transform);
        if (enemy is { IsSpawned: true, CurrentState: Enemy.State.Idle })
            enemy.Agent.Destination = enemy.SpawnPosition;
        return true;
    }

    private void Call(MatchWave wave)
    {
        Missing--;
        var way = Defended.Transform.Position - wave.From;
        wave.Kind.Spawn(wave.From, Angles.Look(way.Flat()), $"wave {Come}");
    }
}
