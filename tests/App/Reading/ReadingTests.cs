using Orlith.Localization;
using Torvik.Items;

namespace Torvik.App.Tests;

/// <summary>
/// In the screens in which he grows, a player can read what he has, gets and misses, in every language and shape of
/// window.
/// </summary>
public sealed class ReadingTests
{
    private static readonly Vector2[] Windows =
    [
        new(1280, 720),
        new(1920, 1080),
        new(960, 600),
        new(720, 1280),
        new(2560, 1080),
    ];

    [Fact]
    public void EveryTextCanBeRead()
    {
        GameStart.Register();
        using var game = new TestGame();
        GrowthScreens.Begin(game);

        var faults = new List<string>();
        foreach (var language in GameLanguages.Current.Offered)
        foreach (var name in GrowthScreens.Names)
        {
            GameLanguages.Current.Speak(language);
            game.WaitFor(static () => !WinningsView.Instance!.Shower.IsShown);
            GrowthScreens.Open(name);
            game.RunFor(GrowthScreens.SecondsToOpen, 1 / 30f);
            foreach (var window in Windows)
            {
                Display.Current.Pixels = window;
                game.Step();
                faults.AddRange(
                    TextFaults.Find(game.Game).Select(fault => $"{name}, {language.Name}, {window}: {fault}")
                );
            }
        }
        Assert.None(faults);
    }
}
