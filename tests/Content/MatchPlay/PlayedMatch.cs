using Torvik.Multiplayer;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>How a match went that simulated players have played.</summary>
/// <param name="IsOver">Nothing held it up.</param>
/// <param name="WinnerTeam">As the games have been told.</param>
/// <param name="Seconds">From the start on.</param>
/// <param name="LongestStay">For which somebody stood about, at a stretch.</param>
/// <param name="Fainted">Seconds on the floor, of all players together.</param>
internal sealed record PlayedMatch(bool IsOver, int WinnerTeam, float Seconds, float LongestStay, float Fainted)
{
    /// <summary>Seconds after which something must be wrong.</summary>
    private const float Longest = 1800;

    /// <summary>What is worth telling besides.</summary>
    public string Notes { get; private init; } = "";

    /// <summary>What has failed in the games.</summary>
    public IReadOnlyList<string> Errors { get; private init; } = [];

    /// <param name="join">Makes one of the players, in the game in which he sits.</param>
    /// <param name="note">Asked in the first game each second; the last answer before the end is kept.</param>
    /// <param name="remote">Texts that the server of remote values sends.</param>
    /// <param name="eachMinute">Asked in the first game, for whoever wonders how it goes.</param>
    public static PlayedMatch Play(
        string scene,
        int players,
        int seed,
        Func<Game, int, MatchDigger> join,
        Func<Game, string>? note = null,
        Action<Game>? eachMinute = null,
        IReadOnlyDictionary<string, string>? remote = null
    )
    {
        using var table = new MatchTable(scene, players, seed, remote: remote);
        var diggers = new MatchDigger[players];
        for (var i = 0; i < players; i++)
        {
            var number = i;
            table.Seats[i].Do(game => diggers[number] = join(game, number));
        }
        var (steps, isOver, notes) = (0, false, "");
        for (; !isOver && steps * MatchTable.StepSeconds < Longest; steps++)
        {
            for (var i = 0; i < players; i++)
            {
                var digger = diggers[i];
                table.Seats[i].Do(_ => digger.Act());
            }
            table.Step();
            isOver = table.Seats[0].Ask(static _ => NetworkMapGameFlow.Instance is { IsOver: true });
            if (!isOver && note is not null && steps % MatchTable.TicksPerSecond == 0)
                notes = table.Seats[0].Ask(note);
            if (eachMinute is not null && steps % (60 * MatchTable.TicksPerSecond) == 0)
                table.Seats[0].Do(eachMinute);
        }
        return new(
            isOver,
            table.Seats[0].Ask(static _ => NetworkMapGameFlow.Instance!.WinnerTeam),
            steps * MatchTable.StepSeconds,
            diggers.Max(static digger => digger.LongestStay),
            diggers.Sum(static digger => digger.Fainted)
        )
        {
            Notes = notes,
            Errors =
            [
                .. table.Seats.SelectMany(static seat =>
                    seat.Ask(static game => game.Errors.Select(static error => error.error.ToString()).ToList())
                ),
            ],
        };
    }
}
