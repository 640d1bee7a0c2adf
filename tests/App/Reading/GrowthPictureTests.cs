/*
 * Runs the town once and takes one picture of each growth screen. The test works out the moments
 * of the pictures in advance, while a Tour component inside the game opens the screens in the same
 * order. Both reckon with SecondsToLoad and SecondsToOpen, so neither timing can change alone.
 */
using Engine.Desktop;
using Orlith.Localization;

namespace Torvik.App.Tests;

/// <summary>
/// Pictures of the screens in which a player grows, in artifacts/pictures/growth. For others, set PICTURE_SIZE to a
/// size such as "720x1280", and PICTURE_LANGUAGE to a name such as "Arabic".
/// </summary>
[Collection("Pictures")]
public sealed class GrowthPictureTests
{
    private const float SecondsToLoad = 5;

    private readonly int[] _window =
    [
        .. (Environment.GetEnvironmentVariable("PICTURE_SIZE") ?? "1280x720").Split('x').Select(int.Parse),
    ];
    private readonly string _language = Environment.GetEnvironmentVariable("PICTURE_LANGUAGE") ?? "German";

    [Fact]
    public void EachCanBeSeen()
    {
        GameStart.Register();
        using var booth = new PictureBooth(_window[0], _window[1]) { Quality = Quality.Low };
        string[] names = [.. GrowthScreens.Names];
        var pictures = booth.Take(
            game =>
            {
                GrowthScreens.Begin(game);
                // A name that isn't offered makes First throw, so a misspelt PICTURE_LANGUAGE
                // fails the test.
                GameLanguages.Current.Speak(GameLanguages.Current.Offered.First(one => one.Name == _language));
                game.Scenes.Active.Add(new GameObject("Tour") { new Tour() });
            },
            [.. names.Select(static (_, i) => SecondsToLoad + (i + 1) * GrowthScreens.SecondsToOpen - .1f)]
        );

        for (var i = 0; i < names.Length; i++)
        {
            pictures[i].Save(Path.Combine(PictureFolder.Path, "growth", $"{names[i]}.png"));
            // The first picture is the one that the others are measured against, so it isn't
            // compared with itself.
            Assert.True(
                i == 0 || pictures[i].CountChanges(pictures[0]) > 5000,
                $"\"{names[i]}\" shows no more than the bare game."
            );
        }
    }

    private sealed class Tour : Component
    {
        protected override void OnStart() => Run(Show());

        private static IEnumerator<Wait> Show()
        {
            yield return Wait.Seconds(1);
            GrowthScreens.Enrich();
            // With the second above, the first screen opens at about 4.96 and the next at 7.16, so
            // the picture at 7.1 catches the first just before it goes.
            yield return Wait.Seconds(SecondsToLoad - 1.04f);
            foreach (var name in GrowthScreens.Names)
            {
                GrowthScreens.Open(name);
                yield return Wait.RealSeconds(GrowthScreens.SecondsToOpen);
            }
        }
    }
}
