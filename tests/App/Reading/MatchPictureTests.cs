using Engine.Desktop;
using Orlith.Localization;

namespace Torvik.App.Tests;

/// <summary>
/// Pictures of the screens round a match, in artifacts/pictures/matches. PICTURE_SIZE and PICTURE_LANGUAGE work as in
/// <see cref="GrowthPictureTests"/>. SCREENS is a part of the names of the wanted screens.
/// </summary>
[Collection("Pictures")]
public sealed class MatchPictureTests
{
    private readonly int[] _window =
    [
        .. (Environment.GetEnvironmentVariable("PICTURE_SIZE") ?? "1280x720").Split('x').Select(int.Parse),
    ];
    private readonly string _language = Environment.GetEnvironmentVariable("PICTURE_LANGUAGE") ?? "English";
    private readonly string _wanted = Environment.GetEnvironmentVariable("SCREENS") ?? "";

    [Fact]
    public void EachCanBeSeen()
    {
        GameStart.Register();
        using var booth = new PictureBooth(_window[0], _window[1]) { Quality = Quality.Low };
        var nothing = booth.Take(static _ => { }, 0.1f)[0];
        foreach (var scene in MatchScreens.Scenes.Where(scene => scene.Contains(_wanted, StringComparison.Ordinal)))
        {
            var pictures = booth.Take(
                game =>
                    MatchScreens.Open(
                        game,
                        scene,
                        GameLanguages.Current.Offered.First(language => language.Name == _language)
                    ),
                MatchScreens.SecondsToOpen
            );
            pictures[0].Save(Path.Combine(PictureFolder.Path, "matches", $"{scene}.png"));
            Assert.True(pictures[0].CountChanges(nothing) > 5000, $"\"{scene}\" shows nothing.");
        }
    }
}
