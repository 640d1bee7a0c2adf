/*
 * Plays a tester's way into the developer mode: a long hold with four fingers switches
 * DevModeManager on or off, a remote code can stand in front of it, and its panel offers buttons
 * for debug methods. The tests build a TestGame, send touches through Hold and, where the panel
 * matters, read and press it through a PaperPainter. Bell supplies debug methods that the panel
 * has to find.
 */
using Orlith;
using Orlith.TesterGUI;
using Velmora.DevMode;

namespace Velmora.Tests;

public sealed class DevModeTests
{
    public sealed class Bell : Component
    {
        public int Rings { get; private set; }

        [DebugMethod("Ring", Category = "Bells", Status = nameof(CountRings))]
        public void Ring() => Rings++;

        /// <summary>
        /// Throws for the bell named Small, as CountRings does, so a failing object sits beside a
        /// working one. The entry calls Ring, which is why "Paint Large" counts as a ring.
        /// </summary>
        [DebugActionsProvider]
        public IEnumerable<DebugMethodEntry> Offer() =>
            Name == "Small" ? throw new InvalidOperationException() : [new($"Paint {Name}", "Bells", 1, Ring)];

        [DebugMethod]
        internal static void Polish() { }

        private string CountRings() => Name == "Small" ? throw new InvalidOperationException() : $"{Rings} rings";
    }

    [Fact]
    public void FourPatientFingersSwitchItOnAndOffForDevelopers()
    {
        using var game = new TestGame();
        TesterAccess.Open();
        var mode = game.Add(new DevModeManager());
        var tool = game.Add(new GameObject("Tool") { new DeveloperModeTarget() });

        // Three fingers for 6 seconds and four for 4.8 must both leave the mode off, so the limit
        // lies between 4.8 and 5.2 seconds.
        Hold(game, fingers: 3, seconds: 6);
        Hold(game, fingers: 4, seconds: 4.8f);
        Assert.Equal((false, false), (mode.IsDevModeActive, tool.Active));
        Hold(game, fingers: 4, seconds: 5.2f);
        Assert.Equal((true, true), (mode.IsDevModeActive, tool.Active));
        Hold(game, fingers: 4, seconds: 5.2f);
        Assert.Equal((false, false), (mode.IsDevModeActive, tool.Active));
    }

    /// <summary>
    /// A null for the typed text means that no overlay may open. The code is compared without
    /// regard to case, but in full: "pumpkins" fails against "pumpkin".
    /// </summary>
    [Theory]
    [InlineData("pumpkin", "PUMPKIN", true)]
    [InlineData("pumpkin", "pumpkins", false)]
    [InlineData("", null, false)]
    public void PlayersNeedACodeThatOnlyTheRemoteValuesKnow(string code, string? typed, bool isOpened)
    {
        using var game = new TestGame();
        var texts = new RemoteValueTests.Texts { ["dev_mode_code"] = code };
        RemoteConfig.Config = texts;
        texts.Arrive();
        var mode = game.Add(new DevModeManager());

        Hold(game, fingers: 4, seconds: 5.2f);
        Assert.Equal(typed != null, Overlays.Current.Open.Count > 0);
        if (typed != null)
            new PaperPainter(game).Set("Enter password", typed);

        Assert.Equal(isOpened, mode.IsDevModeActive);
    }

    [Fact]
    public void EveryBellOfTheSceneHasItsButton()
    {
        using var game = new TestGame();
        ReflectionUtility.Register(typeof(Bell).Assembly);
        ReflectionUtility.Register(typeof(DevModeManager).Assembly);
        TesterAccess.Open();
        var mode = game.Add(new DevModeManager());
        var (small, large) = (new Bell(), new Bell());
        game.Add(new GameObject("Small") { small });
        game.Add(new GameObject("Large") { large });
        mode.SetDevMode(true);
        var paper = new PaperPainter(game);

        paper.Press("Debug");
        paper.Press("Ring (Large)");
        paper.Press("Set: Low");

        // The other method fails, but the rest goes on.
        Assert.Contains("1 rings", paper.Read());
        paper.Press("Bell.Polish");
        paper.Press("Paint Large");

        Assert.IsType<InvalidOperationException>(game.Game.Errors[0].error);
        game.Game.Errors.Clear();
        Assert.Equal((0, 2), (small.Rings, large.Rings));
        Assert.Equal(Quality.Low, Display.Current.Quality);
        paper.Press("Disable Dev Mode");
        Assert.Empty(Overlays.Current.Open);
    }

    private static void Hold(TestGame game, int fingers, float seconds)
    {
        for (var finger = 0; finger < fingers; finger++)
            InputState.Current.BeginTouch(finger, new Vector2(100 * finger, 100));
        game.RunFor(seconds);
        for (var finger = 0; finger < fingers; finger++)
            InputState.Current.EndTouch(finger);
        // The short run after lifting lets the game see that no finger is down, so that the next
        // Hold starts its own count.
        game.RunFor(.1f);
    }
}
