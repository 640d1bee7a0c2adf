using Device;
using Torvik.Content;
using Torvik.Content.Economy;
using Torvik.Content.Skills;
using Torvik.Equipment;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Privacy;
using Torvik.Shop;
using Torvik.Skills;
using Torvik.Ui;

namespace Torvik.App.Tests;

/// <summary>
/// With only a gamepad, a player can reach every button of the screens in which he grows, and get out again.
/// </summary>
public sealed class GamepadTests
{
    private static readonly (PadButton Button, Vector2 Way)[] Cross =
    [
        (PadButton.Right, Vector2.UnitX),
        (PadButton.Left, -Vector2.UnitX),
        (PadButton.Down, Vector2.UnitY),
        (PadButton.Up, -Vector2.UnitY),
    ];

    [Fact]
    public void EveryButtonIsReachedAndTheScreenLeft()
    {
        GameStart.Register();
        using var game = new TestGame();
        GrowthScreens.Begin(game);

        var faults = new List<string>();
        foreach (var name in GrowthScreens.Names.Except(["won", "level", "talk"]))
        {
            GrowthScreens.Open(name);
            game.RunFor(GrowthScreens.SecondsToOpen, 1 / 30f);
            faults.AddRange(FindUnseen(game).Select(button => $"{name}: {button} is pressed unseen"));
            Press(game, PadButton.Down);
            if (FindFocus(game) is not { Chosen: not null } focus)
            {
                faults.Add($"{name}: nothing is chosen");
                continue;
            }
            if (!IsRound(focus.Frame.Rect, focus.Chosen.Rect))
                faults.Add($"{name}: the ring is not round {focus.Chosen.GameObject.Name}");

            var missed = focus
                .GetAllInChildren<Control>()
                .Where(static control => control is { TakesKeys: true, IsUsable: true })
                .Where(control => !Reaches(game, focus, control))
                .Select(static control => control.GameObject.Name + " at " + control.Rect.Middle);
            faults.AddRange(missed.Select(control => $"{name}: {control} is out of reach"));
            // The screen may have a question over it, so this may take two presses.
            for (var i = 0; i < 2 && FindFocus(game) is not null; i++)
            {
                Press(game, PadButton.East);
                game.RunFor(1);
            }
            if (FindFocus(game) is not null || !ScreenStates.Gameplay.IsActive)
                faults.Add($"{name}: it doesn't close");
        }

        Assert.None(faults);
    }

    /// <summary>Before, only the skill itself was pressed again and again, though it says that it is free.</summary>
    [Fact]
    public void TheFreeLessonIsLearnedByPressingOn()
    {
        using var game = OpenSkills(static () =>
        {
            while (Lessons.KettleRain.Level > 0)
                PlayerFacade.Instance!.Skills.Downgrade(Lessons.KettleRain);
        });

        Press(game, PadButton.South);
        game.RunFor(1);
        Press(game, PadButton.South);

        Assert.Equal(1, Lessons.KettleRain.Level);
    }

    /// <summary>The price of a further place is beside the key that takes a skill up.</summary>
    [Fact]
    public void APlayerWhoTakesASkillUpGoesOnAtThePlacesForIt()
    {
        using var game = OpenSkills();
        Press(game, PadButton.Down);

        var tree = game.Game.Scenes.FindAll<SkillTree>().Single();
        tree.Page.Wish(new SkillWish.Hold(tree.Page.Shown!.Fight[0].Id));
        game.RunFor(.5f);

        Assert.NotNull(FindFocus(game)!.Chosen!.Get<ChosenFirst>());
    }

    /// <summary>
    /// Beside free things, and beside those that were just put on, there are prices. And without enough dust the mill
    /// takes the place of "Upgrade".
    /// </summary>
    [Fact]
    public void APlayerWhoCalmlyPressesOnPaysForNothingHeDidNotChoose()
    {
        GameStart.Register();
        using var game = new TestGame();
        GrowthScreens.Begin(game);
        Currencies.Gems.Value = Currencies.Coins.Value = 100_000;
        var gear = game.Game.Scenes.Find<InventoryView>(inactive: true)!;
        var dust = gear.Types[0].Dust;
        dust.Value = 1000;

        GrowthScreens.Open("tea");
        PressOn();
        GrowthScreens.Open("wear");
        PressOn();
        Assert.Equal((100_000, 100_000), (Currencies.Gems.Value, Currencies.Coins.Value));

        var cards = CountCards();
        dust.Value = 0;
        Press(game, PadButton.Right);
        PressOn();
        Assert.Equal(InventoryView.Mode.Dismantle, InventoryView.CurrentMode);
        Assert.Equal(cards, CountCards());
        Assert.True(gear.Page.Shown!.Slots[0].IsOpen);

        void PressOn()
        {
            for (var i = 0; i < 6; i++)
            {
                game.RunFor(1.2f, 1 / 30f);
                Press(game, PadButton.South);
            }
        }

        static int CountCards() => InventoryItemsCollection.Instance.List.Sum(static item => item.Upgrades.Cards);
    }

    /// <summary>The price of a further place on the belt is near the way.</summary>
    [Fact]
    public void FromTheLastHabitOneComesStraightToItsPrice()
    {
        using var game = OpenSkills();
        Press(game, PadButton.Down);
        var focus = FindFocus(game)!;
        var tree = game.Game.Scenes.FindAll<SkillTree>().Single();
        tree.Page.Wish(new SkillWish.Look(tree.Page.Shown!.Habits[^1].Id));
        game.RunFor(.5f);
        foreach (var button in new[] { PadButton.Down, PadButton.Down, PadButton.Right, PadButton.Right })
            Press(game, button);

        Press(game, PadButton.Right);
        var price = focus.Chosen;
        Press(game, PadButton.Right);

        Assert.Same(price, focus.Chosen);
    }

    /// <summary>Such a place hangs among free ones.</summary>
    [Fact]
    public void AFurtherPlaceOnTheBeltIsPaidForOnlyAfterAQuestion()
    {
        using var game = OpenSkills();
        Currencies.Gems.Value = 130;
        var page = game.Game.Scenes.FindAll<SkillTree>().Single().Page;
        foreach (var (answer, left) in new[] { (PurchaseAnswer.Leave, 130), (PurchaseAnswer.Buy, 10) })
        {
            page.Wish(new SkillWish.Choose(page.Shown!.Belt[^1].Number));
            game.RunFor(1);
            Assert.Equal(130, Currencies.Gems.Value);

            ConfirmPurchasePopup.Instance!.Page.Wish(answer);
            game.RunFor(1);
            Assert.Equal((left, left == 130), (Currencies.Gems.Value, page.Shown!.Belt[^1].Price is not null));
        }
    }

    [Fact]
    public void ThePrivacyPageIsLeftToTheGameWithoutAskingForTheAge()
    {
        GameStart.Register();
        using var game = new TestGame();
        var page = Registry.Template(FirstQuestionsDesk.TemplateKey).Spawn<FirstQuestionsHost>();
        page.Get<IQuestionsPlace>()!.Lay(PrivacyLayout.Sheet);
        var answer = page.AskAsync(new PrivacyAnswers(AgeGroup.Adult, []), leastAge: 13);
        game.RunFor(1);

        Press(game, PadButton.East);

        Assert.True(answer.IsCompleted);
    }

    /// <summary>The question comes by itself, while some players still press on to get past the logo.</summary>
    [Fact]
    public void OneLatePressDoesNotTellHowOldSomebodyIs()
    {
        GameStart.Register();
        using var game = new TestGame();
        Press(game, PadButton.South);
        var page = Registry.Template(FirstQuestionsDesk.TemplateKey).Spawn<FirstQuestionsHost>();
        var answer = page.AskAsync(known: null, leastAge: 13);
        game.RunFor(1);

        Press(game, PadButton.South);
        game.RunFor(1);
        Assert.False(answer.IsCompleted);

        Press(game, PadButton.South);
        game.RunFor(1);
        Assert.True(answer.IsCompleted);
    }

    /// <summary>Finds buttons that are invisible but take the clicks that are meant for others.</summary>
    private static IEnumerable<string> FindUnseen(TestGame game) =>
        game
            .Game.Scenes.FindAll<Button>()
            .Where(static button => button.GetInParents<CanvasGroup>() is { Alpha: 0 })
            .Where(static button =>
                Canvases.Current.Pointers.Find(button.Rect.Middle)?.Transform.IsUnder(button.Transform) == true
            )
            .Select(static button => $"{button.GetInParents<Canvas>()?.GameObject.Name}/{button.GameObject.Name}");

    private static bool IsRound(Rect ring, Rect chosen) =>
        ring.Size == chosen.Size && Vector2.Distance(ring.Middle, chosen.Middle) < 2;

    private static ButtonFocus? FindFocus(TestGame game) =>
        game.Game.Scenes.FindAll<ButtonFocus>().FirstOrDefault(static one => one.Frame.Active);

    /// <summary>Tries to reach a control as a player does: towards it, and aside if that leads nowhere.</summary>
    private static bool Reaches(TestGame game, ButtonFocus focus, Control wanted)
    {
        var seen = new List<(Control, PadButton)>();
        for (var steps = 0; steps < 300 && focus.Chosen is { } chosen; steps++)
        {
            // Rows of a long list that scroll out are given up and made anew.
            if (chosen == wanted || !wanted.Exists() || !wanted.IsUsable)
                return true;
            var way = wanted.Rect.Middle - chosen.Rect.Middle;
            var next = Cross
                .OrderBy(step => seen.Count(one => one == (chosen, step.Button)) / 2)
                .ThenByDescending(step => Vector2.Dot(step.Way, way))
                .First();
            seen.Add((chosen, next.Button));
            Press(game, next.Button);
        }
        return false;
    }

    /// <param name="prepare">What the player does before he comes there.</param>
    private static TestGame OpenSkills(Action? prepare = null)
    {
        GameStart.Register();
        var game = new TestGame();
        GrowthScreens.Begin(game);
        prepare?.Invoke();
        GrowthScreens.Open("skills");
        game.RunFor(GrowthScreens.SecondsToOpen);
        return game;
    }

    private static void Press(TestGame game, PadButton button)
    {
        InputState.Current.Press(button);
        game.Step();
        InputState.Current.Release(button);
        game.Step();
    }
}
