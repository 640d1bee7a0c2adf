/*
 * Opens each match scene in a game of its own, then goes through the languages and window sizes
 * without loading it again. TextFaults looks at each combination, and the faults are gathered so
 * that one failure lists them all.
 */
using Orlith.Localization;

namespace Torvik.App.Tests;

/// <summary>The texts before, during and after a match can be read in every language and shape of window.</summary>
public sealed class MatchReadingTests
{
    private static readonly Vector2[] Windows =
    [
        new(1280, 720),
        new(1024, 768),
        new(960, 600),
        new(720, 1280),
        new(2560, 1080),
    ];

    [Fact]
    public void EveryTextCanBeRead()
    {
        GameStart.Register();
        var faults = new List<string>();
        foreach (var scene in MatchScreens.Scenes)
        {
            using var game = new TestGame();
            MatchScreens.Open(game.Game, scene);
            game.RunFor(MatchScreens.SecondsToOpen, 1 / 30f);
            foreach (var language in GameLanguages.Current.Offered)
            {
                GameLanguages.Current.Speak(language);
                // Texts get half a second to settle in the new language before the first window is
                // measured.
                game.RunFor(0.5f, 1 / 30f);
                foreach (var window in Windows)
                {
                    Display.Current.Pixels = window;
                    // The new size gets two steps to reach the layout before texts are measured.
                    game.Step();
                    game.Step();
                    faults.AddRange(
                        TextFaults.Find(game.Game).Select(fault => $"{scene}, {language.Name}, {window}: {fault}")
                    );
                }
            }
        }
        Assert.None(faults);
    }
}
