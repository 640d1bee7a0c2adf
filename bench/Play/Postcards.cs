using System.Globalization;
using Torvik.Caves;
using Torvik.Content.Floors;
using Torvik.Content.Town;
using Torvik.DevTools;
using Torvik.Dialogues;
using Torvik.Hero;
using Torvik.Mining;

namespace Bench.Play;

/// <summary>
/// Takes pictures of every floor and of the town at places chosen by chance, to see whether they can be told apart at a
/// glance. "Postcards drains 7 High" takes three others of that floor, "Postcards drains 0,17;58,20" one at each of
/// these places of its plan. They are in artifacts/postcards. Needs a screen.
/// </summary>
internal sealed class Postcards : Section
{
    private const string Town = "town";
    private const int Spots = 3;

    private static readonly CultureInfo Culture = CultureInfo.InvariantCulture;

    public override void Run(Game game)
    {
        var words = Environment.GetCommandLineArgs();
        var wanted = words.ElementAtOrDefault(2) ?? "";
        var places = words.ElementAtOrDefault(3) ?? "1";
        var quality = Enum.Parse<Quality>(words.ElementAtOrDefault(4) ?? nameof(Quality.Low));
        using var played = new PlayedGame(game, quality);
        AdminOptions.MakePlayerImmortal(true);
        // Once the cage in the first cave is open, there is no way home from there for a while.
        played.GoToTown();
        if (Town.Contains(wanted, StringComparison.Ordinal))
            Take(played, Town, places);
        foreach (var cave in CaveList.All.List.Reverse<CaveLoadSettings>())
        {
            if (!cave.Id.Contains(wanted, StringComparison.Ordinal))
                continue;
            played.Enter(cave);
            Take(played, cave.Id, places);
        }
    }

    private static void Take(PlayedGame played, string name, string places)
    {
        const int Settled = 50;

        var folder = Directory.CreateDirectory(Path.Combine("artifacts", "postcards")).FullName;
        var i = 0;
        foreach (var spot in places.Contains(',') ? ReadSpots(places) : FindSpots(int.Parse(places, Culture)))
        {
            i++;
            PlayerFacade.Instance!.Warp(spot);
            PlayerFacade.Instance.ClearBackpack();
            played.Run(Settled);
            // Nobody may stand in front of the view.
            if (DialogueDisplayer.Instance is { IsShown: true } talk)
            {
                talk.TurnOff();
                played.Run(Settled);
            }
            Display.Current.SavePicture(Path.Combine(folder, $"{name}-{i}.png"));
            played.RunFrame();
            Print($"{name} {i}", $"{spot.X:0}, {spot.Z:0}: {played.World.DrawnTriangles} triangles");
        }
    }

    private static IEnumerable<Vector3> ReadSpots(string places)
    {
        const float Near = 8;

        var plan = PlayerFacade.Instance!.IsInTown ? Vector3.Zero : CaveModel.Instance!.Transform.Position;
        foreach (var place in places.Split(';'))
        {
            var numbers = Array.ConvertAll(place.Split(','), static number => float.Parse(number, Culture));
            Game.Current.Navigation.Sample(plan + new Vector3(numbers[0], 0, numbers[1]), Near, out var spot);
            yield return spot;
        }
    }

    private static IEnumerable<Vector3> FindSpots(int seed)
    {
        var random = new Random(seed);
        for (var i = 0; i < Spots; i++)
            yield return FindSpot(random);
    }

    /// <summary>A place between the rocks or in front of them.</summary>
    private static Vector3 FindSpot(Random random)
    {
        const float Near = 1.5f;

        var things = Game.Current.Scenes.FindAll<RocksChunkBase>().ConvertAll(static chunk => chunk.GetCenter());
        if (PlayerFacade.Instance!.IsInTown)
            things = [MainScene.Start];
        while (true)
        {
            var away = new Vector3(random.NextSingle() - .5f, 0, random.NextSingle() - .5f) * 50;
            if (Game.Current.Navigation.Sample(things[random.Next(things.Count)] + away, Near, out var spot))
                return spot;
        }
    }
}
