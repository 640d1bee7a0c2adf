using System.Globalization;
using Engine.Desktop;
using Torvik.App;
using Torvik.Content.Matches;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// Watches a bot play: what it does when, and how much of its time it wastes. "BotGames Neighbours 120 7 .5 10" plays
/// two minutes of that scene with the seed 7 and half skill. It takes a picture each 10 seconds, which needs a screen,
/// and puts them into artifacts/bots. A last number shows the thoughts of another bot than the first.
/// </summary>
internal sealed class BotGames : Section
{
    private const float FrameSeconds = 1 / 30f;

    public override void Run(Game game)
    {
        var words = Environment.GetCommandLineArgs();
        var scene = words.ElementAtOrDefault(2) ?? ClosingTime.Scene;
        var seconds = Number(words.ElementAtOrDefault(3), 120);
        game.Random = new Random((int)Number(words.ElementAtOrDefault(4), 1));
        var skill = Number(words.ElementAtOrDefault(5), .5f);
        var picture = Number(words.ElementAtOrDefault(6), 0);
        var folder = Directory.CreateTempSubdirectory("bench-bots-");
        Application.Folders = ApplicationFolders.Under(folder.FullName);
        using var host = picture > 0 ? new DesktopHost(game, new DesktopOptions { FixedFrame = FrameSeconds }) : null;
        using var world = host is null ? null : new WorldRenderer();
        using var canvas = host is null ? null : new CanvasLayer();
        if (host is not null)
        {
            host.Add(world!);
            host.Add(canvas!);
        }
        GameStart.Register();
        if (host is not null)
            GameStart.Open(game, scene, Quality.Low);
        var bots = BotMatches.Begin(scene, BotSkill.Of(skill), BotSkill.Of(skill));
        var told = (int)Number(words.ElementAtOrDefault(7), 0);
        var diaries = bots.Select((bot, number) => new BotDiary(bot, isSilent: number != told)).ToList();
        var pictures = Directory.CreateDirectory(Path.Combine("artifacts", "bots")).FullName;
        var next = 0f;
        for (var time = 0f; time < seconds; time += FrameSeconds)
        {
            if (host is null)
                game.Step(FrameSeconds);
            else
                host.RunFrame();
            foreach (var diary in diaries)
                diary.Write(time, FrameSeconds);
            if (NetworkMapGameFlow.Instance is { IsOver: true } flow)
            {
                Print($"after {time:0} s", $"team {flow.WinnerTeam} has won");
                break;
            }
            if (host is null || time < next)
                continue;
            next += picture;
            Display.Current.SavePicture(Path.Combine(pictures, $"{time:000.0}.png"));
        }
        foreach (var diary in diaries)
            diary.Sum();
        game.Ended += () => folder.Delete(recursive: true);
    }

    private static float Number(string? word, float otherwise) =>
        word is null ? otherwise : float.Parse(word, CultureInfo.InvariantCulture);
}
