/*
 * Checks how experience and new levels are shown on the main level label. The constructor loads
 * the main scene, waits until the player can move, and gathers in _celebrated the levels the label
 * announces. Experience counts at once, but the celebration comes later and waits for other
 * screens and for cards just won. The tests therefore compare the stored value with what has been
 * celebrated so far.
 */
using Torvik.Content.Economy;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Levels;
using Torvik.Ui;

namespace Torvik.Content.Hud.Tests;

public sealed class ExperienceTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<int> _celebrated = [];

    public ExperienceTests()
    {
        _game.Game.Scenes.Load(MainScene.Key);
        // Experience added while control is locked or another screen is up would be held back, so
        // the tests begin only after both have cleared.
        _game.WaitFor(static () =>
            PlayerFacade.Instance is { Control.IsLocked: false } && ScreenStates.Gameplay.IsActive
        );
        _game.RunFor(1);
        // The label belongs to the loaded scene, so it can be subscribed to only after loading.
        Label.LevelUpOnAnimation += _celebrated.Add;
    }

    private static LevelLabel Label => MainLevelLabelContainer.Instance!.Label;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ExperienceCountsAtOnceAndTheBarWaitsForItsStar()
    {
        MainLevelLabelContainer.Instance!.AddExp(100);
        Assert.Equal(100, LevelNodes.Main.CurrentExp);
        _game.RunFor(.3f);
        // The value is 100 already, but one star is still under way and the bar remains empty
        // until it lands.
        Assert.Equal((1, 0), (Label.OnTheirWay, Label.FillImage.Amount));
        _game.WaitFor(() => Label.FillImage.Amount > .6f, limit: 4);
        Assert.Equal(0, Label.OnTheirWay);
    }

    [Fact]
    public void ALevelCanBeFoundWhereverItIsShownAndIsWrittenInWords()
    {
        var words = new LevelLabel
        {
            Node = LevelNodes.Main,
            FillImage = new(),
            LevelText = new(),
            LevelTextFormat = "Level {0}",
        };
        _game.Add(words);
        Assert.Equal("Level 1", words.LevelText.Text);
        Assert.Equal([Label, words], LevelLabelsRegistry.GetLabelsForNode(LevelNodes.Main));
        // A label that is switched off leaves the registry, so nothing is sent to a label that
        // cannot be seen.
        words.GameObject.Active = false;
        Assert.Equal([Label], LevelLabelsRegistry.GetLabelsForNode(LevelNodes.Main));
    }

    [Fact]
    public void OfSeveralLevelsAtOnceOnlyTheLastIsRead()
    {
        MainLevelLabelContainer.Instance!.AddExp(2000);
        _game.WaitFor(() => _celebrated.Count > 1, limit: 6);
        _game.RunFor(.1f);
        var texts = FloatingTextsRoot.Instance!.PoolTransform.GetAllInChildren<FloatingText>();
        var read = texts.Select(static text => text.GetInChildren<Label>()!.Text);
        // Levels passed on the way are celebrated too, but only the text of the last one may still
        // be there. Assert.Single fails if an earlier one is left.
        Assert.Equal($"Level {_celebrated[^1]}", Assert.Single(read, static words => words.StartsWith("Level")));
    }

    [Fact]
    public void ALevelReachedBehindAnotherScreenIsCelebratedAfterIt()
    {
        ScreenStates.Inventory.ChangeAndRegister();
        _game.RunFor(1.5f);
        // RequiredExp is just what the level needs, so exactly this gain brings the next one.
        MainLevelLabelContainer.Instance!.AddExp(LevelNodes.Main.RequiredExp);
        _game.RunFor(3);
        Assert.Empty(_celebrated);

        UiAnimStateMachine.SetPreviousState();
        _game.WaitFor(() => _celebrated.Count > 0, limit: 4);
    }

    [Fact]
    public void ALevelReachedUnderCardsJustWonIsReadAfterThem()
    {
        // The cards must be up before the experience comes, as the celebration is to wait for
        // them.
        WinningsView.Instance!.Show([new WonCard("pudding_bowl", Rarity.Common, 1)], from: null);
        MainLevelLabelContainer.Instance!.AddExp(LevelNodes.Main.RequiredExp);
        _game.WaitFor(static () => !WinningsView.IsOverAll, limit: 6);
        Assert.Empty(_celebrated);
        _game.WaitFor(() => _celebrated.Count > 0, limit: 4);
    }
}
