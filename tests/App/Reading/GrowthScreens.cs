/*
 * Brings the running game to any of the growth screens by name, for tests that press, read or
 * photograph them. A caller first calls Begin, which loads the town with money, chests and a
 * wheel. Enrich then fills the player's collection, either from within Begin or, if the caller
 * steps the game itself, by a call of its own. After that Open clears what lies over the game and
 * runs the action listed under the name. Some actions finish their work a little later, so the
 * game has to run for SecondsToOpen before a screen is looked at.
 */
using Kits;
using Torvik.Content;
using Torvik.Content.Dialogues;
using Torvik.Content.Drills;
using Torvik.Content.Economy;
using Torvik.Content.Items;
using Torvik.Content.Luck;
using Torvik.Content.Pass;
using Torvik.Content.Skills;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Dialogues;
using Torvik.Drills;
using Torvik.Equipment;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Luck;
using Torvik.Pass;
using Torvik.Quests;
using Torvik.Skills;
using Torvik.Ui;
using Velmora;

namespace Torvik.App.Tests;

/// <summary>The screens in which a player grows, in the running game, with much to show and long names.</summary>
internal static class GrowthScreens
{
    /// <summary>Seconds until everything has come in and the last card has been turned.</summary>
    public const float SecondsToOpen = 2.2f;

    /// <summary>
    /// The order counts: "play" comes first because GrowthPictureTests compares the other pictures
    /// with it. The names count too, since they become file names there, and GamepadTests leaves
    /// out "won", "level" and "talk" by name.
    /// </summary>
    private static readonly (string Name, Action Open)[] All =
    [
        ("play", static () => ScreenStates.Gameplay.ResetToState()),
        ("wear", static () => OpenGear(InventoryView.Mode.Inventory)),
        ("lesson", Explain),
        ("merge", static () => OpenGear(InventoryView.Mode.Merge, "borrowed_forever", "tin_shovel")),
        ("mill", static () => OpenGear(InventoryView.Mode.Dismantle, "tin_shovel")),
        ("cards", AskHowMany),
        ("skills", static () => Enter(ScreenStates.Skills)),
        ("drill", static () => Enter(ScreenStates.Drill)),
        ("knacks", OfferKnacks),
        ("chores", static () => OpenChores(ChoreSpan.Today)),
        ("legendary chores", static () => OpenChores(ChoreSpan.Legendary)),
        ("pass", static () => OpenPass(PassSeasons.FirstLease)),
        ("night shift", static () => OpenPass(PassSeasons.NightShift)),
        ("wheel", static () => Enter(ScreenStates.Wheel)),
        ("chest", static () => OpenChest("parcel")),
        ("crate", static () => OpenChest("crate")),
        ("tea", static () => Enter(ScreenStates.Healer)),
        ("talk", Talk),
        ("level", Triumph),
        ("won", Win),
    ];

    public static IEnumerable<string> Names => All.Select(static screen => screen.Name);

    /// <summary>Brings a player who has seen a few caves and owns much into the town.</summary>
    public static void Begin(TestGame game)
    {
        Begin(game.Game);
        // The pattern is also false while there is no player yet, so this waits both for him to
        // appear and for his controls to be unlocked. Enrich needs him.
        game.WaitFor(static () => PlayerFacade.Instance is { Control.IsLocked: false });
        Enrich();
        game.RunFor(4);
    }

    /// <summary>
    /// Only loads the town, for callers that step the game themselves. They call <see cref="Enrich"/> once the player
    /// is there.
    /// </summary>
    public static void Begin(Game game)
    {
        PictureStart.Prepare();
        // What the player owns is set before the scene is loaded, so that the town already finds
        // it while it starts.
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        (Currencies.Coins.Value, Currencies.Gems.Value, Currencies.Tea.Value) = (1_234_567, 53, 3);
        game.Scenes.Load(MainScene.Key);
        game.Scenes.Active.Add(
            new GameObject("Refunds") { new SaveContainerContext { DataKey = "refunds" } }[
                RefundWheel.Build(),
                Chests.Parcel("parcel"),
                Chests.JamCrate("crate")
            ]
        );
    }

    /// <summary>Gives the player everything that the screens can show.</summary>
    public static void Enrich()
    {
        // Cards, experience and lessons are added to what is there, not set, so a second call in
        // the same game would raise them further.
        foreach (var item in InventoryItemsCollection.Instance.List)
            item.Upgrades.AddCard(7);
        PassSeasons.FirstLease.Level.AddExp(PassSeasons.FirstLease.Level.GetRequiredExpForLevels(12));
        PassSeasons.NightShift.Level.AddExp(PassSeasons.NightShift.Level.GetRequiredExpForLevels(3));
        // Marked as shown, so that these tutorials don't come up by themselves over the merge and
        // mill screens.
        GearTutorials.MergeTutorial.WasShown = GearTutorials.MillTutorial.WasShown = true;
        var player = PlayerFacade.Instance!;
        // Two calls for two levels. GamepadTests takes them back down to 0 where it needs the
        // lesson unlearned.
        player.Skills.Upgrade(Lessons.KettleRain);
        player.Skills.Upgrade(Lessons.KettleRain);
    }

    /// <summary>
    /// Whatever an earlier screen left over the game is closed first, or it would cover the next
    /// one. The player has to be in the town by then, as most of these views are taken to exist. An
    /// unknown name makes First throw.
    /// </summary>
    public static void Open(string name)
    {
        DialogueDisplayer.Instance!.TurnOff();
        TriumphView.Instance!.End();
        TutorialPopup.Instance?.Hide();
        ChestPanel.Instance!.Page.Wish(ChestWish.Leave);
        All.First(screen => screen.Name == name).Open();
    }

    /// <summary>Opens a screen from the game, so that there is a way back.</summary>
    private static void Enter(UiAnimState screen)
    {
        ScreenStates.Gameplay.ResetToState();
        screen.ChangeAndRegister();
    }

    /// <summary>
    /// Looked up anew each time, so it belongs to the game that is running now. The search includes
    /// inactive objects because the view may not be showing yet.
    /// </summary>
    private static InventoryView Gear => Game.Current.Scenes.Find<InventoryView>(inactive: true)!;

    /// <summary>
    /// Opens the inventory and, .4 seconds later, turns it to the mode and chooses the given items
    /// in their order. If choosing one brings up a question with a count, it is answered with 5, so
    /// that the question doesn't stand in the way of the next item.
    /// </summary>
    private static void OpenGear(InventoryView.Mode mode, params string[] given)
    {
        Enter(ScreenStates.Inventory);
        Gear.Later(
            .4f,
            () =>
            {
                Gear.Page.Wish(new GearWish.Turn(mode));
                foreach (var item in given)
                {
                    Gear.Page.Wish(new GearWish.OpenType(InventoryItemsCollection.Instance.GetItemById(item)!.Type.Id));
                    Gear.Page.Wish(new GearWish.Choose(item));
                    if (Gear.Machines.Question.Shown is { Count: not null })
                        Gear.Machines.Question.Wish(5);
                }
            }
        );
    }

    private static void Explain()
    {
        // OpenGear turns the page only after .4 seconds, so the wish to explain waits for .5. Sent
        // sooner, it would reach the page before it is in merge mode.
        OpenGear(InventoryView.Mode.Merge);
        Gear.Later(.5f, static () => Gear.Page.Wish(new GearWish.Explain()));
    }

    private static void AskHowMany()
    {
        OpenGear(InventoryView.Mode.Dismantle);
        // The last card is chosen without OpenGear's answer of 5, so a question about the number
        // stays open to be seen. It also waits until the mode has turned at .4 seconds.
        Gear.Later(.5f, static () => Gear.Page.Wish(new GearWish.Choose(Gear.Page.Shown!.Cards[^1].Id)));
    }

    private static void OfferKnacks()
    {
        ScreenStates.Gameplay.ResetToState();
        Game.Current.Scenes.Find<KnackChoice>()!
            .Offer([Knacks.SharpElbows, Knacks.DeepSigh, Knacks.LuckySneeze], static () => { });
    }

    private static void OpenChores(ChoreSpan span)
    {
        Enter(ScreenStates.Chores);
        // The wish is sent at once, so the panel is searched for among inactive objects too.
        Game.Current.Scenes.Find<QuestPanel>(inactive: true)!.Page.Wish(new ChoreWish.Turn(span));
    }

    private static void OpenPass(PassSeason season)
    {
        ScreenStates.Gameplay.ResetToState();
        PassPanel.Instance!.ChangePass(season);
    }

    private static void OpenChest(string name)
    {
        ScreenStates.Gameplay.ResetToState();
        // The name has to be one that Begin gave to a chest, "parcel" or "crate".
        ChestPanel.Instance!.Show(Game.Current.Scenes.FindByName(name)!.Need<AdsChest>());
    }

    private static void Talk()
    {
        ScreenStates.Gameplay.ResetToState();
        DialogueDisplayer.Instance!.Show(
            new Dialogue([Talks.Line(Voices.Wilma, "wilma", Mood.Happy, "talk_wilma_2", gift: "gem")])
        );
    }

    private static void Triumph()
    {
        ScreenStates.Gameplay.ResetToState();
        TriumphView.Instance!.Show(
            new Triumph("borrowed_forever", "borrowed_forever", 12, 0, [new("sword", "weapon_effect", 61, 68)]),
            Rarity.Epic
        );
    }

    private static void Win()
    {
        // Open doesn't end these winnings. ReadingTests therefore waits until their shower is gone
        // before it opens another screen.
        ScreenStates.Gameplay.ResetToState();
        WinningsView.Instance!.Show(
            [
                new("tin_shovel", Rarity.Common, 3),
                new("wheeled_trunk", Rarity.Epic, 2),
                new("borrowed_forever", Rarity.Rare, 1, IsNew: true),
                new("last_word", Rarity.Legendary, 1, IsNew: true),
            ],
            null
        );
    }
}
