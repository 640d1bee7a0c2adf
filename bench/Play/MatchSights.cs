using System.Globalization;
using Torvik.App;
using Torvik.Content.Matches;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// Finds things that only one player of a match sees and hears. Two simulated players play Closing Time to its end.
/// Everything that one game has shown at least twice as long as the other is listed with the seconds in both, the
/// leader's first. A player's own ore, tokens and screens belong there. Other things with a 0 aren't shared.
/// "MatchSights 7" plays with the seed 7.
/// </summary>
internal sealed class MatchSights : Section
{
    private const float Skill = .6f;

    /// <summary>The number of ticks from one look to the next. Looking costs more time than playing.</summary>
    private const int TicksBetweenLooks = 3;

    /// <summary>Shorter times may be chance.</summary>
    private const float LeastSeconds = 1;
    private const float Longest = 1200;

    public override void Run(Game game)
    {
        GameStart.Register();
        var words = Environment.GetCommandLineArgs();
        var seed = words.Length > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : 1;
        // This thread has a game already.
        var (first, second) = Task.Run(() => Play(seed)).Result;
        foreach (
            var (what, one, other) in first
                .Keys.Union(second.Keys)
                .Select(what => (what, Seconds(first, what), Seconds(second, what)))
                .Where(static seen => IsUneven(seen.Item2, seen.Item3))
                .OrderByDescending(static seen => Math.Max(seen.Item2, seen.Item3))
        )
            // A part of something that is listed already isn't listed again.
            if (
                what.LastIndexOf('/') is not (> 0 and var end)
                || !IsUneven(Seconds(first, what[..end]), Seconds(second, what[..end]))
            )
                Print(what, string.Create(CultureInfo.InvariantCulture, $"{one, 6:0.0} {other, 6:0.0}"));
    }

    private static (Dictionary<string, int> First, Dictionary<string, int> Second) Play(int seed)
    {
        using var table = new MatchTable(ClosingTime.Scene, players: 2, seed);
        var diggers = table.AskAll(static game => new MatchDigger(
            game,
            Skill,
            new ClosingTimeErrands(game, Skill).All
        ));
        Dictionary<string, int>[] seen =
        [
            [],
            [],
        ];
        for (var tick = 0; tick < Longest * MatchTable.TicksPerSecond; tick++)
        {
            for (var i = 0; i < diggers.Count; i++)
            {
                var (digger, into) = (diggers[i], seen[i]);
                table
                    .Seats[i]
                    .Do(game =>
                    {
                        digger.Act();
                        if (tick % TicksBetweenLooks == 0)
                            foreach (var root in game.Scenes.Active.Roots.Concat(game.Scenes.Permanent.Roots))
                                Look(root, "", into);
                    });
            }
            table.Step();
            if (
                table
                    .AskAll(static _ => NetworkMapGameFlow.Instance is { IsOver: true })
                    .TrueForAll(static over => over)
            )
                break;
        }
        return (seen[0], seen[1]);
    }

    /// <summary>Counts an object with all its parts. Sounds are objects, too.</summary>
    private static void Look(GameObject one, string above, Dictionary<string, int> into)
    {
        if (!one.IsActive)
            return;
        // Shared objects of one kind differ by their numbers, and so do the variants of a sound.
        var name = one.Name.TrimEnd('_', '0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        var path = above == "" || one.Get<NetworkObject>() is not null ? name : $"{above}/{name}";
        Count(path);
        if (one.Get<Animator>() is { IsActive: true, Controller: not null } animator)
            Count($"{path}/{animator.State}");
        if (one.Get<ParticleSystem>() is { IsPlaying: true })
            Count($"{path}/Particles");
        foreach (var child in one)
            Look(child, path, into);

        void Count(string what) => into[what] = into.GetValueOrDefault(what) + 1;
    }

    private static float Seconds(Dictionary<string, int> seen, string what) =>
        seen.GetValueOrDefault(what) * TicksBetweenLooks * MatchTable.StepSeconds;

    private static bool IsUneven(float one, float other) =>
        Math.Max(one, other) > LeastSeconds && Math.Min(one, other) * 2 < Math.Max(one, other);
}
