using Torvik.Multiplayer;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>The result of a match between simulated players.</summary>
/// <param name="IsOver">True if the match came to its end.</param>
/// <param name="WinnerTeam">The team that has won, as the games were told.</param>
/// <param name="Seconds">The length of the match.</param>
/// <param name="LongestStay">The longest time that a player stood about in one place, in seconds.</param>
/// <param name="Fainted">The seconds that all players together lay on the floor.</param>
internal sealed record PlayedMatch(bool IsOver, int WinnerTeam, float Seconds, float LongestStay, float Fainted)
{
    /// <summary>The seconds after which something must be wrong with a match.</summary>
    private const float Longest = 1800;

    /// <summary>What else is worth telling.</summary>
    public string Notes { get; private init; } = "";

    /// <summary>All errors in the games.</summary>
    public IReadOnlyList<string> Errors { get; private init; } = [];

    /// <param name="join">Makes the simulated player of one game; the number is that of the seat.</param>
    /// <param name="note">Asked in the first game each second. The last answer before the end is kept.</param>
    /// <param name="remote">Texts that the server of remote values sends.</param>
    /// <param name="eachMinute">Called in the first game each minute, to show how the match goes.</param>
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
