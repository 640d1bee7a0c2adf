using Torvik.Content.Guidance.Tests;
using Torvik.Content.Town;

namespace Torvik.Content.Journey.Tests;

/// <summary>Plays a whole game and tells what happens. It ends when nothing new has come for long.</summary>
internal sealed class Tale(Game game, Temper temper)
{
    private static readonly TimeSpan LongestLull = TimeSpan.FromMinutes(15);

    /// <summary>After this time without anything new, each minute tells what keeps the player from it.</summary>
    private static readonly TimeSpan Concern = TimeSpan.FromMinutes(4);

    /// <summary>Raised with the id of a floor that has just been opened.</summary>
    public event Action<string>? FloorOpened;

    /// <param name="tell">Gets the tale line by line.</param>
    public void Tell(TimeSpan length, Action<string> tell)
    {
        game.Scenes.Load(MainScene.Key);
        var diary = new Diary(game);
        var newcomer = new Newcomer(game, temper);
        newcomer.Stepped += diary.Look;
        diary.FloorOpened += floor =>
        {
            FloorOpened?.Invoke(floor);
            tell($"        {diary.Pastimes}");
            diary.Pastimes.Clear();
        };
        diary.Written += entry => tell(entry.ToString());

        var nextConcern = Concern;
        newcomer.Stepped += () =>
        {
            if (diary.SinceNews < Concern)
                nextConcern = Concern;
            if (diary.SinceNews < nextConcern)
                return;
            nextConcern += TimeSpan.FromMinutes(1);
            tell($"        {diary.Age:h\\:mm\\:ss} {newcomer}");
        };

        var isStuck = false;
        newcomer.Reaches(() => isStuck = diary.SinceNews > LongestLull, (float)length.TotalSeconds);
        if (isStuck)
            tell($"Nothing goes on: {newcomer}");
        tell($"        {diary.Pastimes}");
        tell($"{diary.Age:h\\:mm}, fainted {diary.Faints} times");
        foreach (var (since, lull) in diary.Lulls)
            tell($"Nothing new for {lull:m\\:ss} from {since:h\\:mm\\:ss} on");
    }
}
