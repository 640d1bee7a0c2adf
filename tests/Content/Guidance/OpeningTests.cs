/*
 * Plays the first minutes of the game with a simulated Newcomer and checks that the opening comes
 * to its end however the player behaves. Reaches lets the newcomer play until a condition holds or
 * the seconds run out, and returns whether it held. Tests that stand for a killed program save the
 * progress of one TestGame, begin another and copy the saved folder into it before the main scene
 * loads. The games share static state such as PlayerFacade.Instance and Preferences, so the
 * helpers work on whichever game was begun last.
 */
using Torvik.Content.Economy;
using Torvik.Content.Skills;
using Torvik.Content.Town;
using Torvik.Dialogues;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Town;
using Torvik.Travel;
using Velmora;

namespace Torvik.Content.Guidance.Tests;

public sealed class OpeningTests
{
    /// <summary>
    /// Looked up anew at each use, because static conditions run in several games one after another
    /// and must not hold on to an earlier player.
    /// </summary>
    private static PlayerFacade Player => PlayerFacade.Instance!;

    /// <summary>
    /// The pattern is false while the scene or its Escape is missing, so a condition may ask before
    /// the main scene has set them up.
    /// </summary>
    private static bool IsCageOpening => Game.Current.Scenes.Find<TutorialCageScene>() is { Escape.IsPlaying: true };

    private static bool IsWilmaSpeaking => DialogueDisplayer.Instance is { IsShown: true };

    /// <summary>Every moment of the opening, in order.</summary>
    private static Func<bool>[] Moments =>
        [
            static () => InputState.Current.IsChoosing,
            static () => CameraRig.Main?.Timeline is not null,
            static () => Player.Backpack.Count > 20,
            static () => IsCageOpening,
            static () =>
                IsCageOpening && Game.Current.Scenes.Find<TutorialCageScene>()!.Escape.Need<TimelinePlayer>().Time > 5,
            static () => VillagersAreFree.Value,
            static () => IsWilmaSpeaking,
            static () => Player.Coins.Value > 0,
            static () => Player.PickaxeUpgrade.Level > 1,
        ];

    [Fact]
    public void APlayerWhoRunsOnIntoTheRingInTownHearsHisWelcomeThere()
    {
        // The player is warped on while Wilma talks, and the talk must still be showing three
        // seconds later.
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        var newcomer = new Newcomer(game.Game);
        var framesOfLight = 0;
        // Added before the newcomer sets off, so the steps on the way to the talk are counted too.
        // A step without a WayBack in the scene counts as 0.
        newcomer.Stepped += () => framesOfLight += game.Game.Scenes.Find<WayBack>() is { Light.Active: true } ? 1 : 0;
        Assert.True(newcomer.Reaches(static () => IsWilmaSpeaking, seconds: 120));

        // The stick is centred first, so that no push left over from the newcomer moves the player
        // away from the spot he is warped to.
        InputState.Current.MoveStick(Stick.Left, default);
        Player.Warp(game.Game.Scenes.Find<WayBack>()!.Transform.Position - new Vector3(0, 0, 2));
        game.RunFor(3);
        Assert.Equal(0, framesOfLight);

        Assert.True(Player.IsInTown);
        Assert.True(IsWilmaSpeaking);
    }

    [Fact]
    public void APlayerWhoLeavesTheOpeningAtAnyMomentFindsItsEndNextTime()
    {
        // One long game passes through the moments in turn, and at each one a second game starts
        // from a copy of its progress. The long game stays alive meanwhile and plays on to the
        // next moment afterwards.
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        var newcomer = new Newcomer(game.Game);
        for (var moment = 0; moment < Moments.Length; moment++)
        {
            // Moments has to keep the order of play: the same newcomer goes on from the last
            // moment, and one that lies behind him would run into the 120 seconds.
            Assert.True(newcomer.Reaches(Moments[moment], seconds: 120), $"Moment {moment} never comes.");
            Preferences.Save();
            // The folder is read here, before GoOn creates its own game. Inside GoOn the same
            // property is the target of the copy.
            GoOn(Application.Folders.Persistent, moment);
        }
    }

    [Fact]
    public void APlayerWhoseFirstGameWasAMatchStillBeginsInTheMine()
    {
        using var game = new TestGame();
        // The traces of an earlier match, a counter and 400 coins, are set before the first day
        // begins, so that the choice of where to begin already sees them.
        DataSaveManager.Instance.GetProperty("multiplayer_paid_match", 0).Value = 1;
        Currencies.Coins.Value = 400;
        game.BeginFirstDay();

        var isOver = new Newcomer(game.Game).Reaches(static () => Blacksmith.IsBuild && !IsWilmaSpeaking, seconds: 150);

        Assert.True(isOver);
        Assert.True(VillagersAreFree.Value);
    }

    [Fact]
    public void NobodyInTownGreetsAPlayerWhoOnlyPassesThrough()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        // Either event ends the wait. Reaching the cave without a bubble passes, while a bubble on
        // the way ends the wait early and fails the next line.
        game.WaitFor(static () => SpeechBubble.IsAnyShown || CaveTrigger.IsPlayerInCave);
        Assert.False(SpeechBubble.IsAnyShown);
    }

    [Fact]
    public void BothScenesCanBeSkippedAndTheTalkWalkedAwayFrom()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var newcomer = new Newcomer(game.Game);
        Assert.True(newcomer.Reaches(static () => IsCageOpening, seconds: 60));
        // The scene runs for half a second first, so that Escape meets a film that is under way.
        game.RunFor(.5f);

        InputState.Current.Press(Key.Escape);
        game.RunFor(.1f);
        InputState.Current.Release(Key.Escape);
        // Moments waits for this film to pass 5 on its timeline. Here the villagers must be free
        // about two seconds after it began (.5 + .1 + at most 1.5), which playing it through would
        // not achieve.
        game.WaitFor(static () => VillagersAreFree.Value, limit: 1.5f);
        game.RunFor(.2f);
        Assert.Equal("", Player.Control.ToString());
        Assert.True(ScreenStates.Gameplay.IsActive);

        Assert.True(newcomer.Reaches(static () => IsWilmaSpeaking, seconds: 60));
        Assert.False(SpeechBubble.IsAnyShown, "Somebody else speaks at the same time.");
        // No gems while Wilma speaks and 10 once she has stopped, so walking away from the talk
        // still brings the gift.
        Assert.Equal(0, Currencies.Gems.Value);
        Assert.True(newcomer.Reaches(static () => !IsWilmaSpeaking, seconds: 80));
        Assert.Equal(10, Currencies.Gems.Value);
    }

    [Fact]
    public void APlayerWhoTurnsToTheStallHearsTheRestOfTheTalkLater()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var newcomer = new Newcomer(game.Game);
        Assert.True(newcomer.Reaches(static () => IsWilmaSpeaking, seconds: 90));
        Assert.True(newcomer.Reaches(static () => Blacksmith.IsBuild && !IsWilmaSpeaking, seconds: 150));
        // The talk has gone from the screen with lines left over. Without this check the rest of
        // the test could pass with nothing left to say.
        Assert.NotEmpty(DialogueDisplayer.Instance!.Unsaid);

        var framesInCave = 0;
        // Counts the steps in which the talk is still shown although the player has left the town.
        // Up to 2 are allowed below, since the talk may take a moment to close.
        newcomer.Stepped += () => framesInCave += IsWilmaSpeaking && !Player.IsInTown ? 1 : 0;
        Assert.True(newcomer.Reaches(static () => IsWilmaSpeaking, seconds: 200));
        // Wilma waits for a player who goes back to work meanwhile.
        Assert.True(newcomer.Reaches(static () => !FirstWelcome.Instance!.Enabled, seconds: 400));
        Assert.InRange(framesInCave, 0, 2);
    }

    [Fact]
    public void APlayerWhoNeverStaysHearsNoLineOfTheTalkTwice()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var newcomer = new Newcomer(game.Game);
        // Each round waits for the talk, then shuts it, which uses up one line. With as many
        // rounds as lines, a line said twice would leave another one unsaid and FirstWelcome still
        // enabled at the end.
        for (var line = 0; line < FirstWelcome.Instance!.Lines.Count; line++)
        {
            Assert.True(newcomer.Reaches(static () => IsWilmaSpeaking, seconds: 400));
            DialogueDisplayer.Instance!.TurnOff();
            // Gives the closed talk time to go, so that the next round does not take it for a new
            // one.
            game.RunFor(.1f);
        }
        Assert.False(FirstWelcome.Instance!.Enabled);
    }

    [Fact]
    public void NobodyTakesTheTalkAtTheBridgeAlongIntoACave()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(static () => Player.IsInTown);
        // The welcome is switched off so that the dialogue awaited below can be put down to
        // FirstTalk, where the player is warped next.
        FirstWelcome.Instance!.Enabled = false;
        Player.Warp(game.Game.Scenes.Find<FirstTalk>()!.Transform.Position);
        game.WaitFor(static () => DialogueDisplayer.Instance!.IsShown, limit: 10);

        Player.Warp(new(0, 0, 400));
        game.RunFor(.2f);
        Assert.False(DialogueDisplayer.Instance!.IsShown);
    }

    [Fact]
    public void APlayerWhoClosesTheProgramDuringTheTalkAtTheBridgeGetsHisFirstSkillOnce()
    {
        // Three games in a row: the first is left in the middle of the talk, the second finishes
        // it but loses the note that it did, and the third hears it again. The skill must then be
        // at level 1, not 2.
        using var first = new TestGame();
        // Set before TalkAtTheBridge, which loads the main scene.
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        TalkAtTheBridge(first);
        var left = SaveProgress();

        using var second = new TestGame();
        TestGame.CopyProgress(left, Application.Folders.Persistent);
        TalkAtTheBridge(second);
        second.WaitFor(static () => Lessons.KettleRain.IsUnlocked);
        // As if the program had been killed a moment before the end of the talk was saved.
        DataSaveManager.Instance.GetProperty("talked_across_brook", false).Value = false;
        // Saves a state with the skill already unlocked and the talk marked as not held, the one
        // combination that could give the skill twice.
        left = SaveProgress();

        using var third = new TestGame();
        TestGame.CopyProgress(left, Application.Folders.Persistent);
        TalkAtTheBridge(third);
        third.WaitFor(static () => !DialogueDisplayer.Instance!.IsShown);
        Assert.Equal(1, Lessons.KettleRain.Level);
    }

    private static void TalkAtTheBridge(TestGame game)
    {
        // Loads the scene itself, so saved progress and properties must be in place before the
        // call. It returns with the talk still showing, and callers either break off there or wait
        // for its end.
        game.Game.Scenes.Load(MainScene.Key);
        // Waits until nothing locks the player's control as well, so that the warp does not fall
        // into the start of the scene.
        game.WaitFor(static () => PlayerFacade.Instance is { IsInTown: true, Control.IsLocked: false });
        Player.Warp(game.Game.Scenes.Find<FirstTalk>()!.Transform.Position);
        game.WaitFor(static () => DialogueDisplayer.Instance!.IsShown, limit: 10);
    }

    /// <returns>The folder with the progress as a killed program would leave it now.</returns>
    private static string SaveProgress()
    {
        // Writes out what is still held in memory, then names the folder of the game begun last.
        // Call it before the next TestGame is created.
        Preferences.Save();
        return Application.Folders.Persistent;
    }

    /// <summary>Begins a second game with what a killed one has left on the disk.</summary>
    private static void GoOn(string folder, int moment)
    {
        using var game = new TestGame();
        TestGame.CopyProgress(folder, Application.Folders.Persistent);
        game.Game.Scenes.Load(MainScene.Key);

        // The end needs all three at once: the stall is built, nothing holds the player's control
        // and Wilma is silent. Silence alone would also be true before she has begun.
        var isOver = new Newcomer(game.Game).Reaches(
            static () => Blacksmith.IsBuild && Player.Control.ToString()?.Length == 0 && !IsWilmaSpeaking,
            seconds: 150
        );

        Assert.True(isOver, $"Left at moment {moment}, it does not come to its end.");
        Assert.True(VillagersAreFree.Value, $"Left at moment {moment}, nobody was freed.");
        // The moment stands on both sides so that a failure shows it: (3, 10) against (3, 0) would
        // mean that leaving at moment 3 cost the gems.
        Assert.Equal((moment, 10), (moment, Currencies.Gems.Value));
    }
}
