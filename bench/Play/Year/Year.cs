using System.Globalization;
using Kits;
using Torvik.App;

namespace Bench.Play;

/// <summary>
/// Plays a little every day for a year and longer. "Year 400 7" plays 400 days with the seed 7. Each day is a program
/// of its own. Everything that was promised has to come once, and nothing may be lost, empty or slower than before.
/// </summary>
internal sealed class Year : Section
{
    private static readonly DateTime FirstEvening = new(2027, 12, 20, 19, 30, 0, DateTimeKind.Utc);

    /// <summary>Wrong settings of the clock, in days.</summary>
    private static readonly int[] Errors = [0, 0, -1, 31, -20_000];

    public override void Run(Game game)
    {
        GameStart.Register();
        ClipStudio.Shared.IsMute = true;
        var words = Environment.GetCommandLineArgs();
        var days = Number(2, 400);
        var random = new Random(Number(3, 1));
        var folder = Directory.CreateTempSubdirectory("year-");
        try
        {
            var memory = new YearMemory();
            var evening = FirstEvening;
            for (var day = 0; day < days; day++)
            {
                // Clocks are set wrong, lose their battery, and are put right again.
                if (random.Next(12) == 0)
                    memory.ClockError = TimeSpan.FromDays(Errors[random.Next(Errors.Length)]);
                var today = new DayOfYear(folder.FullName, day, evening, random.Next(), memory, isOld: day >= days - 3);
                // This thread has a game already.
                Task.Run(today.Live).Wait();
                // Now and then he has no time for some days, and once for the whole summer.
                var pause =
                    day == 200 ? 150
                    : random.Next(12) == 0 ? random.Next(2, 9)
                    : 1;
                evening = evening.AddDays(pause).AddMinutes(random.Next(-90, 90));
            }
            memory.Tell(Console.WriteLine);
        }
        finally
        {
            folder.Delete(recursive: true);
        }

        int Number(int place, int usual) =>
            words.Length > place ? int.Parse(words[place], CultureInfo.InvariantCulture) : usual;
    }
}
