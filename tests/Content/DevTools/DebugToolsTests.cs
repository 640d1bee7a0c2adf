/*
 * Tests the debug tools from the locked door inwards: the gesture and password that open them, the
 * pause while their window is shown, and what their rows and buttons do to the game. The tests of
 * the lock go through DebugLocker with simulated keys. Most others call Open, which shows the
 * window without unlocking it, and then reach a row by its label through Row and Click.
 * AdminOptions is called directly where the window itself does not matter.
 */
using Torvik.Bosses;
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Relics;
using Torvik.Content.Shop;
using Torvik.Content.Shop.Tests;
using Torvik.DevTools;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Relics;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.DevTools.Tests;

public sealed class DebugToolsTests
{
    /// <summary>
    /// The cases are the right password, one in the wrong case, and an empty password, which opens
    /// nothing, not even for somebody who types nothing.
    /// </summary>
    [Theory]
    [InlineData("Knock", "Knock", true)]
    [InlineData("Knock", "knock", false)]
    [InlineData("", "", false)]
    [InlineData("", "Knock", false)]
    public void OnlyFourPatientFingersAndThePasswordOpenThem(string password, string typed, bool isOpened)
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["debug_password"] = password };
        var tools = DebugTools.Build();
        game.Add(tools);
        game.Step();
        var locker = tools.Need<DebugLocker>();
        var window = tools.GetInChildren<DebugWindow>(inactive: true)!;

        // The same key opens the window at the end of the test, so this shows that it does nothing
        // before the password.
        Tap(game, Key.F9);
        Assert.False(window.GameObject.Active);
        // The two holds enclose the limit: 4.8 seconds are too short and 5.2 are enough. With an
        // empty password even the long one brings no prompt.
        HoldFourFingers(game, 4.8f);
        Assert.False(locker.Prompt.IsActive);
        HoldFourFingers(game, 5.2f);
        Assert.Equal(password.Length > 0, locker.Prompt.IsActive);

        locker.InputField.StartEditing();
        // One letter a frame, as from a keyboard, so that the field takes in each of them before
        // the next.
        foreach (var letter in typed)
        {
            InputState.Current.Type(letter.ToString());
            game.Step();
        }
        locker.InputField.StopEditing();
        Tap(game, Key.F9);

        Assert.Equal((isOpened, isOpened), (locker.IsUnlocked, window.GameObject.Active));
    }

    [Fact]
    public void ATesterWhoLocksThemIsAskedAgainByTheNextFourFingers()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["debug_password"] = "Knock" };
        var tools = DebugTools.Build();
        game.Add(tools);
        game.Step();
        var locker = tools.Need<DebugLocker>();
        HoldFourFingers(game, 5.2f);
        locker.InputField.Text = "Knock";
        game.Step();

        // The last button among the locked objects is the one that locks them again. A button
        // added behind it would be pressed in its stead.
        locker.LockedObjects.GetAllInChildren<Button>()[^1].Confirm();
        game.Step();
        Assert.False(locker.IsUnlocked || locker.Prompt.IsActive);
        HoldFourFingers(game, 5.2f);

        Assert.True(locker.Prompt.IsActive);
    }

    [Fact]
    public void TheGameStandsStillWhileTheWindowIsOpenAndGoesOnAsBefore()
    {
        using var game = new TestGame();
        var window = Open(game);
        // Open leaves the window shown. It is hidden first, so that the slowness is requested in a
        // running game and must survive the next pause.
        window.Hide();
        using var slowness = Time.RequestScale(.5f);

        // Shown twice and hidden twice: a second pause request that nobody takes back would leave
        // the scale at 0 instead of .5.
        window.Show();
        window.Show();
        Assert.Equal(0, Time.Scale);
        window.Hide();
        window.Hide();

        Assert.Equal(.5f, Time.Scale);
    }

    /// <summary>
    /// The row counts levels from one and the node from zero, so "5" is stored as 4. "-5" and an
    /// empty field end at 0, while a lone "-" is no number yet and leaves the old value.
    /// </summary>
    [Theory]
    [InlineData("5", 4)]
    [InlineData("-", 2)]
    [InlineData("-5", 0)]
    [InlineData("", 0)]
    public void ANumberCountsAsItIsTyped(string typed, int level)
    {
        using var game = new TestGame();
        var window = Open(game);
        // Neither 0 nor 4, so that the untouched value of the "-" case differs from the other
        // results.
        LevelNodes.Main.Value = 2;

        Row<DebugWindowPropertyNumber>(window, "Player Level").InputField.Text = typed;

        Assert.Equal(level, LevelNodes.Main.Value);
    }

    [Fact]
    public void ABossIsFoughtAfterThreeClicksAndAnotherCaveIsNear()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var window = game.Game.Scenes.Find<DebugWindow>(inactive: true)!;
        window.Show();
        game.Step();

        // The number counts from one: 3 leads to the repossession yard here, and 1 to the root
        // cellar below.
        Row<DebugWindowPropertyNumber>(window, "Boss cave nr").InputField.Text = "3";
        Click(window, "Go to bosses combat zone");
        Assert.True(game.RunUntil(() => CombatZoneRegister.IsPlayerFighting, limit: 20));
        Assert.Equal(CaveList.RepossessionYard, CaveLoader.CurrentSettings);
        Assert.True(game.RunUntil(() => game.Game.Scenes.Find<Boss>().Exists(), limit: 5));

        window.Show();
        Row<DebugWindowPropertyNumber>(window, "Boss cave nr").InputField.Text = "1";
        Click(window, "Go to cave");
        Assert.True(game.RunUntil(() => CaveLoader.CurrentSettings == CaveList.RootCellar && !CaveLoader.IsLoading));
        // The player was taken out of a running fight. Neither the combat zone nor the lock on the
        // controls may come along into the other cave.
        game.RunFor(1);
        Assert.False(PlayerFacade.Instance!.IsInCombatZone);
        Assert.False(PlayerFacade.Instance.Control.IsLocked);
    }

    [Fact]
    public void AJumpFromAPausedGameArrives()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        // Held until the end of the test, so the loading and the closing of its window have to get
        // by with a time scale of 0.
        using var pause = Time.RequestScale(0);

        AdminOptions.SelectCave(2);
        AdminOptions.SpawnCave();
        game.RunUntil(() => CaveLoader.CurrentSettings == CaveList.PostGallery && !CaveLoader.IsLoading, limit: 20);

        Assert.True(game.RunUntil(static () => !WindowsManager.Generic.LoadingWindow.IsShown, limit: 5));
    }

    [Fact]
    public void RelicsAreFoundPartByPartOrAllAtOnce()
    {
        using var game = new TestGame();
        var window = Open(game);

        // Each click finds one more part, hence two found relics after two clicks.
        Click(window, "Unlock Museum");
        Click(window, "Unlock Museum");
        Assert.Equal(2, RelicDataSaver.Instance.TotalFoundRelics);
        Click(window, "Unlock all relics");

        Assert.All(RelicList.All, static relic => Assert.Null(relic.NextNotUnlocked));
    }

    [Fact]
    public void ThePassIsBoughtAndGivenBackByOneSwitch()
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        var window = Open(game);
        window.Hide();

        // The same call buys, gives back and buys again, so the third round shows that giving back
        // leaves the product purchasable.
        foreach (var isBought in (bool[])[true, false, true])
        {
            AdminOptions.UnlockPlayPass();
            game.RunFor(2);
            Assert.Equal(isBought, ShopProducts.PremiumLease.IsBought);
        }
    }

    /// <summary>
    /// The window is inactive until it is shown, so the search has to include inactive objects. The
    /// step after Show lets it live through a frame before rows are used.
    /// </summary>
    private static DebugWindow Open(TestGame game)
    {
        var tools = DebugTools.Build();
        game.Add(tools);
        var window = tools.GetInChildren<DebugWindow>(inactive: true)!;
        window.Show();
        game.Step();
        return window;
    }

    /// <summary>
    /// Finds a row by its visible label, hidden rows included. Single throws if the label is
    /// missing or stands on two rows of this type, so renaming a row breaks the tests that use it.
    /// </summary>
    private static T Row<T>(DebugWindow window, string name)
        where T : DebugWindowProperty
    {
        var rows = new List<T>();
        window.PropertyParent.GetAllInChildren(rows, inactive: true);
        return rows.Single(row => row.NameText.Text == name);
    }

    private static void Click(DebugWindow window, string name) =>
        Row<DebugWindowPropertyAction>(window, name).Button.Confirm();

    /// <summary>
    /// On a keyboard the gesture is left control, left shift and 4 held together. The short run
    /// afterwards lets the game notice the release, so that two holds in a row do not merge into
    /// one.
    /// </summary>
    private static void HoldFourFingers(TestGame game, float seconds)
    {
        Key[] keys = [Key.LeftControl, Key.LeftShift, Key.Digit4];
        foreach (var key in keys)
            InputState.Current.Press(key);
        game.RunFor(seconds);
        foreach (var key in keys)
            InputState.Current.Release(key);
        game.RunFor(.1f);
    }

    /// <summary>
    /// Press and release get a frame each; in the same frame the key might not be seen as pressed.
    /// </summary>
    private static void Tap(TestGame game, Key key)
    {
        InputState.Current.Press(key);
        game.Step();
        InputState.Current.Release(key);
        game.Step();
    }
}
