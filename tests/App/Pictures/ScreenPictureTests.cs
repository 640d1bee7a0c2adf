/*
 * Plays the main scene while a component leads it through the modes, and takes one picture of
 * each. Two schedules must agree: Tour waits between its changes, and the test computes the
 * moments of its pictures from the same two constants and the same list. The first mode serves as
 * the bare world that the others are compared with.
 */
using Engine.Desktop;
using Torvik.Content;
using Torvik.Content.Economy;
using Torvik.Content.Town;
using Torvik.Ui;

namespace Torvik.App.Tests;

/// <summary>The running game in each of its modes, as a player sees it.</summary>
[Collection("Pictures")]
public sealed class ScreenPictureTests : IDisposable
{
    private const float SecondsToLoad = 3;
    private const float SecondsEach = 2;

    /// <summary>
    /// Cutscene must stay first, as its picture is the measure for the rest. The states are looked
    /// up only when Tour reaches them.
    /// </summary>
    private static readonly (string Name, Func<UiAnimState> Find)[] Modes =
    [
        ("Cutscene", static () => ScreenStates.Cutscene),
        ("Gameplay", static () => ScreenStates.Gameplay),
        ("Shop", static () => ScreenStates.Shop),
        ("Blacksmith", static () => ScreenStates.Blacksmith),
        ("Death", static () => ScreenStates.Death),
        ("Minimap", static () => ScreenStates.Minimap),
    ];

    private readonly PictureBooth _booth = new(1280, 720);

    public void Dispose() => _booth.Dispose();

    [Fact]
    public void EveryModeOfTheGameCanBeSeen()
    {
        Registry.Use(typeof(MainScene).Assembly);
        // Modes begin at about 3, 5, 7 and so on, and the pictures follow at 4.8, 6.8, 8.8, each
        // .2 before the next change.
        var pictures = _booth.Take(Play, [.. Modes.Select((_, index) => SecondsToLoad + SecondsEach * (index + .9f))]);

        for (var i = 0; i < Modes.Length; i++)
        {
            BoothPicture.SaveSheet(Path.Combine(PictureFolder.Path, "game", Modes[i].Name + ".png"), [pictures[i]]);
            // The first picture is exempt, since it would be compared with itself.
            Assert.True(
                i == 0 || pictures[i].CountChanges(pictures[0]) > 5000,
                $"{Modes[i].Name} shows no more than the bare world."
            );
        }
    }

    private static void Play(Game game)
    {
        PictureStart.Prepare();
        Currencies.Coins.Add(750);
        game.Scenes.Load(MainScene.Key);
        game.Scenes.Active.Add(new GameObject("Tour") { new Tour() });
    }

    private sealed class Tour : Component
    {
        protected override void OnStart() => Run(Show());

        private IEnumerator<Wait> Show()
        {
            yield return Wait.Seconds(SecondsToLoad);
            foreach (var (_, find) in Modes)
            {
                find().ResetToState();
                yield return Wait.Seconds(SecondsEach);
            }
        }
    }
}
