using Torvik.Enemies.Spawning;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// Shows a player how the night at the till goes. It decides nothing: all that it shows is known to all games.
/// </summary>
public sealed class ClosingTimeNight : Component
{
    private const float SecondsBetweenLooks = .1f;
    private const float CallSeconds = 6;
    private const float NearSign = 6;

    private int _called;

    public required WavesController Waves { get; init; }
    public required NexusBuilding Till { get; init; }
    public required GameObject Market { get; init; }
    public required MatchHudView Hud { get; init; }
    public required BackCounter Back { get; init; }

    protected override void OnStart() => Run(Night());

    private IEnumerator<Wait> Night()
    {
        Hud.Show(Look());
        yield return Wait.Until(static () => PlayerFacade.InstanceExists);
        MarkOwn(PlayerFacade.Instance!);
        while (NetworkMapGameFlow.Instance is not { IsOver: true })
        {
            Hud.Show(Look());
            Announce();
            Back.CountIfDown();
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
        Back.End();
        Hud.Show(Look());
    }

    /// <summary>Marks the player's own digger, so that he finds himself at a glance in the middle of a fight.</summary>
    private static void MarkOwn(PlayerFacade player) =>
        player.GameObject.Add(
            new GameObject("Mine")
            {
                new Decal
                {
                    Size = new(1.25f),
                    Hole = .78f,
                    Color = Color.White.WithAlpha(.85f),
                },
            }
        );

    private MatchView Look() =>
        new(
            FellowView.Others,
            [new("barnabys_till", "till", Math.Max(0, Till.Health.Percent))],
            Waves.View with
            {
                NextIn = Waves.Next?.TimeToSpawn is { } left ? (int)MathF.Ceiling(left) : null,
            }
        );

    /// <summary>
    /// The boards where the next enemies will come call their numbers. A player who comes back finds the numbers that
    /// were called.
    /// </summary>
    private void Announce()
    {
        while (_called < Waves.Come)
            Call(0);
        // This game may have led the match behind a dead line. Then it has seen the last wave come before the others
        // do.
        if (_called == Waves.Come && _called < Waves.Waves.Count && Waves.Next is { TimeToSpawn: < CallSeconds })
            Call(CallSeconds);
    }

    /// <param name="seconds">Seconds until they come; 0 if they are there.</param>
    private void Call(float seconds)
    {
        var places = Waves.Waves[_called++].GetAllInChildren<SpawnPoint>();
        Market.GetAllInChildren<NightClock>()[0].Show((float)_called / Waves.Waves.Count);
        foreach (var sign in Market.GetAllInChildren<QueueSign>())
            if (
                places.Exists(place =>
                    Vectors.FlatDistance(sign.Transform.Position, place.Transform.Position) < NearSign
                )
            )
                sign.Call(_called, seconds);
    }
}
