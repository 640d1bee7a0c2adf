/*
 * Takes the game from the logo to the town under bad conditions: silent services, damaged files, a
 * late cloud, open questions and no network. Begin answers the privacy questions in advance, while
 * tests about these questions start the first scene themselves. Reach then runs the game until the
 * town is there without its loading page. For conflicts between two devices, PlayOnAnotherDevice
 * leaves a second progress in a shared folder that serves as the cloud.
 */
using Device;
using Oskel;
using Torvik.Analytics;
using Torvik.Boot;
using Torvik.Content.Town;
using Torvik.Guidance;
using Torvik.Multiplayer;
using Torvik.Privacy;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Boot.Tests;

/// <summary>The whole way from the logo into the game, whatever goes wrong on it.</summary>
public sealed class StartTests
{
    /// <summary>
    /// In seconds of the game. It bounds the way into the town as well as most waits for a window
    /// on that way.
    /// </summary>
    private const float LongestStart = 30;

    /// <summary>
    /// The troubles are actions because they change the current handset, so they may run only after
    /// the test has made its game.
    /// </summary>
    public static TheoryData<string, Action> Troubles =>
        new()
        {
            { "cloud is silent", () => SetTrouble(new CloudTrouble { IsSilent = true }) },
            { "cloud holds rubbish", () => SetTrouble(new CloudTrouble { Rubbish = [1, 2, 3] }) },
            {
                "player does not sign in and the time server is silent",
                () =>
                {
                    Handset.Current.Account.Trouble = RemoteServiceTrouble.Fails;
                    Handset.Current.TimeServer.Fault = TimeServerFault.Silent;
                }
            },
            { "whole phone is silent", SilenceAll },
        };

    private static void SilenceAll()
    {
        var phone = Handset.Current;
        SetTrouble(new CloudTrouble { IsSilent = true });
        phone.Account.Trouble = RemoteServiceTrouble.Silent;
        phone.AdvertisingIdentifier.Trouble = RemoteServiceTrouble.Silent;
        ((RemoteValueFile)RemoteValueFile.Current).Trouble = RemoteServiceTrouble.Silent;
        phone.TimeServer.Fault = TimeServerFault.Silent;
        phone.Promotion.Settings = new PromotionSettings { IsAway = true };
        phone.Store.Settings = new StoreSettings { Silent = Enum.GetValues<StoreRequest>() };
        // The last assignment gives the same settings to both kinds of ads, and each kind of
        // request stays without an answer.
        phone.Mediation.Settings = phone.OpeningAds.Settings = new AdSettings { Silent = Enum.GetValues<AdRequest>() };
    }

    private static void SetTrouble(CloudTrouble trouble) => Handset.Current.SavedGames.Trouble = trouble;

    /// <summary>From the logo on, as at any start but the first.</summary>
    private static void Begin(TestGame game)
    {
        // With the answers already given, the first questions don't come up and can't hold the
        // start.
        Handset.Current.Privacy.AllowAll();
        game.Game.Start("Splash Screen");
    }

    /// <summary>
    /// A loading page that doesn't exist counts as gone, just like an inactive one. The result is
    /// false if the time runs out, so callers have to assert it.
    /// </summary>
    private static bool Reach(TestGame game) =>
        game.RunUntil(
            () => game.Game.Scenes.Active.Name == GameLoader.MainSceneName && LoadingPage.Instance?.IsActive != true,
            LongestStart
        );

    [Theory]
    [MemberData(nameof(Troubles))]
    public void TheStartAlwaysReachesTheGame(string trouble, Action cause)
    {
        using var game = new TestGame();
        cause();
        Begin(game);

        Assert.True(Reach(game), $"The start does not end when the {trouble}.");
        game.RunFor(1);
    }

    [Fact]
    public void NobodyIsAskedToWaitOverTheLoadingPage()
    {
        using var game = new TestGame();
        LoadingPage.Cover();
        WaitingScreen.Show();

        var windows = WindowsManager.Generic;
        // A window with a higher index lies over those with a lower one, so the loading page must
        // have the higher one here.
        Assert.True(windows.LoadingWindow.Window.Transform.Index > windows.ProcessingScreen.Window.Transform.Index);
    }

    [Fact]
    public void TheFirstQuestionsLieOverTheLoadingPageAndTheGameWaitsForThem()
    {
        using var game = new TestGame();
        game.Game.Start("Splash Screen");
        game.WaitFor(() => game.Game.Scenes.Active.Name == GameLoader.MainSceneName, LongestStart);
        game.RunFor(5);
        // The town is already loaded underneath, but the page must stay as long as the questions
        // are open.
        Assert.True(LoadingPage.Instance!.IsActive);

        var page = game.Game.Scenes.Find<FirstQuestionsHost>()!.Page;
        page.Wish(new FirstAnswer.Age(AgeGroup.Adult));
        page.Wish(new FirstAnswer.Allow(PrivacyTopic.Counting.Id, true));
        page.Wish(new FirstAnswer.Begin());

        game.WaitFor(() => LoadingPage.Instance?.IsActive != true, 3);
        Assert.Null(game.Game.Scenes.Find<FirstQuestionsHost>());
        // Only the topic that was allowed may be in the answers. Those that nobody touched must
        // not count as allowed.
        Assert.Equal([PrivacyTopic.Counting.Id], Handset.Current.Privacy.Answers!.Allowed);
    }

    /// <summary>The questions come by themselves, and an answer lies in the middle of the picture.</summary>
    [Fact]
    public void ClicksToGetPastTheLogoTellNobodysAge()
    {
        using var game = new TestGame();
        game.Game.Start("Splash Screen");
        game.WaitFor(() => game.Game.Scenes.Find<FirstQuestionsHost>().Exists(), LongestStart);
        game.Step();
        var input = InputState.Current;
        input.MoveMouse(game.Game.Scenes.Find<FirstQuestionsHost>()!.GetInChildren<Button>()!.Rect.Middle);

        // Each click comes about 0.4 seconds after the one before (0.1 in Click, 0.3 here). All
        // ten must be ignored, though they take four seconds together, so each click has to start
        // the waiting time anew.
        for (var i = 0; i < 10; i++)
        {
            Click();
            game.RunFor(0.3f);
        }
        Assert.Null(Handset.Current.Privacy.Answers);

        // Now about 0.9 seconds have passed since the last click, and the next one counts as an
        // answer.
        game.RunFor(0.5f);
        Click();
        Assert.Equal(AgeGroup.Child, Handset.Current.Privacy.Answers?.Age);

        void Click()
        {
            input.Press(MouseButton.Left);
            game.Step();
            input.Release(MouseButton.Left);
            game.RunFor(0.1f);
        }
    }

    [Fact]
    public void APlayerWhoLeavesTheFirstQuestionsPlaysWithoutAnAnswer()
    {
        using var game = new TestGame();
        game.Game.Start("Splash Screen");

        game.WaitFor(() => game.Game.Scenes.Active.Name == GameLoader.MainSceneName, LongestStart);
        game.RunFor(60);
        // The questions don't go away by themselves, even after a minute.
        Assert.True(game.Game.Scenes.Find<FirstQuestionsHost>().Exists());

        InputState.Current.Press(Key.Escape);
        game.WaitFor(() => LoadingPage.Instance?.IsActive != true, 3);
        // Leaving must not be stored as a refusal or a consent: there are simply no answers.
        Assert.Null(Handset.Current.Privacy.Answers);
    }

    [Fact]
    public void ThatNothingCanBeSavedIsSaidAfterTheFirstQuestions()
    {
        using var game = new TestGame();
        game.Game.LogErrors = false;
        // A folder takes the name under which the preferences are to be written, so each attempt
        // to save fails. The log of errors is off because these failures are expected.
        Directory.CreateDirectory(Path.Combine(Application.Folders.Persistent, "preferences.new"));
        game.Game.Start("Splash Screen");
        game.WaitFor(() => game.Game.Scenes.Active.Name == GameLoader.MainSceneName, LongestStart);
        game.RunFor(30);

        InputState.Current.Press(Key.Escape);
        game.WaitFor(() => LoadingPage.Instance?.IsActive != true, 3);
        // The message may come only when the loading page is gone, but then within a second.
        game.WaitFor(() => InfoMessage.Instance?.IsActive == true, 1);
    }

    [Fact]
    public void DamagedProgressGivesTheLastGoodOneAndALineInTheLog()
    {
        using var outer = new TestGame();
        var folders = Application.Folders;
        // Two games in a row save 5 and then 8 coins into the same folder when they are disposed.
        // The second one thereby leaves the 5 as the older good copy.
        foreach (var coins in (int[])[5, 8])
        {
            using var game = new Game { LogErrors = false };
            Application.Folders = folders;
            DataSaveManager.Instance.GetProperty("currency_main_value", 0).Value = coins;
        }
        var file = Path.Combine(folders.Persistent, "preferences");
        // Cuts the newest file down to its first 20 bytes, as if writing it had been broken off.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..20]);

        using var last = new Game { LogErrors = false };
        var lines = new List<string>();
        // The listener must be there before the first property is read, as the damage is noticed
        // while loading.
        last.Log.Written += line => lines.Add(line.Text);
        Application.Folders = folders;
        // The 8 coins are lost with the damaged file, and the 5 of the copy before it come back.
        Assert.Equal(5, DataSaveManager.Instance.GetProperty("currency_main_value", 0).Value);
        Assert.Contains(lines, line => line.Contains("last good copy"));
    }

    [Fact]
    public void ACloudThatComesLateIsAskedAboutAndChangesTheRunningGame()
    {
        // This game stays open to the end of the test, because its folder holds the cloud that
        // both devices use.
        using var cloud = new TestGame();
        var folder = Path.Combine(Application.Folders.Persistent, "shared");
        PlayOnAnotherDevice(folder, coins: 900);

        using var game = new TestGame();
        Handset.Current.SavedGames.Folder = folder;
        // The cloud answers only after 12 seconds, so that the player can already be in the town
        // when its progress arrives.
        SetTrouble(new CloudTrouble { Delay = 12 });
        Begin(game);
        Assert.True(Reach(game));
        var purse = DataSaveManager.Instance.GetProperty("currency_main_value", 0);
        purse.Value = 5;
        // Kept to notice the reload: after the choice another scene object must be active.
        var scene = game.Game.Scenes.Active;
        // Writes into the progress when the old scene is destroyed. Nothing of that may get into
        // the progress that has just come from the cloud.
        game.Add(new LastWill { Purse = purse });
        var gem = Pools.Get(WilmasNews.ThrownGems);

        game.WaitFor(() => SaveMergeWindow.Instance?.IsActive == true, LongestStart);
        // Changes the screen while the question is open. The window must still take the choice
        // after that.
        ScreenStates.Inventory.ResetToState();
        game.RunFor(1);
        SaveMergeWindow.Instance!.Cloud.Button.Click();

        game.WaitFor(() => game.Game.Scenes.Active != scene, LongestStart);
        Assert.True(Reach(game));
        // The property was fetched before the change, so it must show the new progress without
        // being fetched again. 6 would mean that LastWill came through, 5 that the choice had no
        // effect.
        Assert.Equal(900, purse.Value);
        Assert.False(DataSaveManager.Instance.HasProperty("last words"));
        // Objects from a pool may not outlive the scene either.
        Assert.False(gem.Exists());
    }

    /// <summary>
    /// The cloud answers at once or after 12 seconds, and in the last case the player has no coins
    /// of his own yet.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(12, true)]
    [InlineData(12, false)]
    public void WhichProgressGoesOnIsAskedAfterTheFirstQuestions(float delay, bool hasPlayed)
    {
        using var cloud = new TestGame();
        var folder = Path.Combine(Application.Folders.Persistent, "shared");
        PlayOnAnotherDevice(folder, coins: 900);

        using var game = new TestGame();
        Handset.Current.SavedGames.Folder = folder;
        SetTrouble(new CloudTrouble { Delay = delay });
        if (hasPlayed)
            DataSaveManager.Instance.GetProperty("currency_main_value", 0).Value = 5;
        game.Game.Start("Splash Screen");
        // Much longer than the longest delay, so the cloud has answered by now and its question is
        // being held back on purpose.
        game.RunFor(150);
        Assert.True(game.Game.Scenes.Find<FirstQuestionsHost>().Exists());
        Assert.NotEqual(true, SaveMergeWindow.Instance?.IsActive);

        // Two presses lead through the first questions, and only then may the choice of the
        // progress appear.
        PressEnter();
        PressEnter();
        game.WaitFor(() => SaveMergeWindow.Instance?.IsActive == true, 3);
        game.RunFor(1);
        // A player who hurries on by keys has chosen nothing with that.
        PressEnter();
        Assert.True(SaveMergeWindow.Instance!.IsActive);
        // The opening letter has to wait too, as it would otherwise lie there while the choice is
        // still open.
        Assert.NotEqual(true, OpeningLetter.Instance?.Letter.GameObject.Active);

        void PressEnter()
        {
            InputState.Current.Press(Key.Enter);
            game.Step();
            InputState.Current.Release(Key.Enter);
            game.RunFor(1);
        }
    }

    [Fact]
    public void AnAnswerAtTheStartLeadsIntoTheGameOnce()
    {
        using var cloud = new TestGame();
        var folder = Path.Combine(Application.Folders.Persistent, "shared");
        PlayOnAnotherDevice(folder, coins: 900);

        using var game = new TestGame();
        Handset.Current.SavedGames.Folder = folder;
        var purse = DataSaveManager.Instance.GetProperty("currency_main_value", 0);
        purse.Value = 5;
        var towns = 0;
        // Counts how often the town is loaded. A choice made before the town is reached must not
        // cause a second loading.
        game.Game.Scenes.Loaded += scene => towns += scene.Name == GameLoader.MainSceneName ? 1 : 0;
        Begin(game);
        game.WaitFor(() => SaveMergeWindow.Instance?.IsActive == true, LongestStart);
        // Nobody chooses for a player who is away.
        game.Game.Focus(false);
        // Time without focus must not run out into a choice, so the window has to be there after
        // 150 seconds.
        game.RunFor(150);
        game.Game.Focus(true);
        game.RunFor(1);
        Assert.True(SaveMergeWindow.Instance!.IsActive);
        SaveMergeWindow.Instance.Cloud.Button.Click();

        Assert.True(Reach(game));
        game.RunFor(5);
        // 900 coins show that the cloud was taken, and 1 that the town was loaded a single time.
        Assert.Equal((900, 1), (purse.Value, towns));
        // From now on matches look for players of his level.
        Assert.Equal(Floors.CaveList.Drains.CaveLevel, Player.Level);
        // The sound was switched off on the other device, so this shows that settings come along
        // and take effect at once.
        Assert.True(SoundsController.Instance.Muted);
    }

    /// <summary>Saves what it knows when its scene ends, as many components do.</summary>
    private sealed class LastWill : Component
    {
        /// <summary>
        /// The test passes the property it looks at later, so that OnDestroy writes to the very
        /// same value.
        /// </summary>
        public required IDataProperty<int> Purse { get; init; }

        protected override void OnDestroy()
        {
            Purse.Value = 6;
            DataSaveManager.Instance.GetProperty("last words", "").Value = "mine";
        }
    }

    /// <summary>
    /// Plays a complete game of its own with the given cloud folder and leaves coins, an unlocked
    /// cave and a muted sound in it. The caller must make its own game afterwards and point it to
    /// the same folder.
    /// </summary>
    private static void PlayOnAnotherDevice(string folder, int coins)
    {
        using var game = new TestGame();
        Handset.Current.SavedGames.Folder = folder;
        Begin(game);
        Assert.True(Reach(game));
        // Set only after the start has reached the town, so that nothing on the way there can
        // replace it.
        DataSaveManager.Instance.GetProperty("currency_main_value", 0).Value = coins;
        Floors.CaveList.Drains.Unlock();
        SoundsController.Instance.IsAudioOn = false;
        // The orderly end brings the progress into the shared folder, where the next game looks
        // for it.
        game.Game.Quit();
    }

    [Fact]
    public void WithoutANetworkThePlayerIsAskedUntilThereIsOne()
    {
        using var game = new TestGame();
        Web.HasNetwork = false;
        Begin(game);
        game.WaitFor(() => NoInternetPopup.Instance?.IsActive == true, LongestStart);

        // Without a network the button may not let the player through: the message has to be there
        // again a second later, and not only the first time.
        for (var round = 0; round < 2; round++)
        {
            game.RunFor(1);
            NoInternetPopup.Instance!.OkButton.Click();
            game.RunFor(1);
            Assert.True(NoInternetPopup.Instance.IsActive);
        }
        Web.HasNetwork = true;
        NoInternetPopup.Instance!.OkButton.Click();

        Assert.True(Reach(game));
    }

    [Fact]
    public void APlayerWhoMendsTheNetworkElsewhereComesBackToARunningGame()
    {
        using var game = new TestGame();
        Web.HasNetwork = false;
        Begin(game);
        game.WaitFor(() => NoInternetPopup.Instance?.IsActive == true, LongestStart);
        game.RunFor(1);

        // The player leaves and returns without touching the message. Coming back must be enough
        // to try again.
        game.Game.Focus(false);
        Web.HasNetwork = true;
        game.Game.Focus(true);

        Assert.True(Reach(game));
        Assert.False(NoInternetPopup.Instance!.IsActive);
    }

    /// <summary>
    /// A match goes on in the network of the house, and the message would keep the player from it until the way out is
    /// mended.
    /// </summary>
    [Fact]
    public void APlayerWhoComesBackToAMatchHearsOnlyAtHomeThatThereIsNoNetwork()
    {
        using var game = new TestGame();
        Begin(game);
        Assert.True(Reach(game));
        // Having a match manager in the scene is what makes this a running match for the test.
        var match = MultiplayerMapLoader.GetManager();

        game.Game.Focus(false);
        Web.HasNetwork = false;
        game.Game.Focus(true);
        game.RunFor(1);
        // The pattern is also false if the message was never made, which is just as good here.
        Assert.False(NoInternetPopup.Instance is { IsActive: true });

        // Ends the match. The message must now come by itself, without the player leaving the game
        // a second time.
        match.GameObject.Destroy();
        game.WaitFor(static () => NoInternetPopup.Instance is { IsActive: true }, limit: 1);
    }
}
