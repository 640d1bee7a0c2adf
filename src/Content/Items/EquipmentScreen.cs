/*
 * Puts together the equipment screen, its camera and the button in the dock that opens it. Build
 * makes the window first, then the question about card counts and the camera, and joins them
 * through CardMachines and InventoryView. The machines report merging, revealing and grinding, and
 * the handlers set here answer with sounds. The button is made apart from the screen and knows it
 * only by the state ScreenStates.Inventory.
 */
using Oskel;
using Torvik.Cameras;
using Torvik.Conditions;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Equipment;
using Torvik.Hud;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Items;

/// <summary>The things that the digger wears and could wear. The digger stands on the left and shows them.</summary>
[Content]
public static class EquipmentScreen
{
    /// <summary>
    /// InventoryView gets this as the condition of its MergeUnlock. It is tied to the data key, so
    /// the key must stay the same as where it is written.
    /// </summary>
    public static GenericCondition CanMerge =>
        Assets.Asset<GenericCondition>(static condition => condition.DataKey = "merging");

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Build()
    {
        // The screen has to come first, since the camera needs its canvas and the sounds are hung
        // on it.
        var screen = GearScreen.Build(out var page, out var window);
        var question = CardCountWindow.Build(out var count);
        var eye = Eye(screen.Need<Canvas>());
        screen.WithRinging(out var ring);
        screen.Add(GameSounds.Merge.ToObject(out var merging));
        screen.Add(GameSounds.Mill.ToObject(out var grinding));
        // The braces after the events add handlers to those that are there already and don't
        // replace them. Revealed cards ring by rarity, and a null rarity rings as common.
        var machines = new CardMachines
        {
            Question = count,
            OnMerge = { merging.PlaySound },
            OnRevealed = { rarity => ring(rarity) },
            OnGrind = { grinding.PlaySound },
        };
        window.Add(machines);
        // The view gets the same machines object that was added to the window above, so that both
        // work with one state.
        window.Add(
            new InventoryView
            {
                Types =
                [
                    ItemTypes.Pickaxe,
                    ItemTypes.Weapon,
                    ItemTypes.Helmet,
                    ItemTypes.Armour,
                    ItemTypes.Boots,
                    ItemTypes.Backpack,
                ],
                Page = page,
                Machines = machines,
                Eye = eye.Need<BesideScreen>(),
                Lesson = TutorialWindow.LessonWindow,
                MergeLesson = GearTutorials.MergeTutorial,
                MillLesson = GearTutorials.MillTutorial,
                MergeUnlock = new() { IsUnlocked = CanMerge },
            }
        );
        // The question and the camera lie beside the screen, not in it, so they don't hang on the
        // screen's own object.
        return new GameObject("Equipment")[screen, question, eye];
    }

    /// <summary>
    /// The mark is dropped here because the button has it already, as its NewDot.
    /// </summary>
    [InScene(MainScene.Key, order: 15)]
    public static void AddButton(SceneParts scene) => scene.AddToDock(Opener(out _));

    /// <param name="mark">The mark that is seen while there is something new.</param>
    internal static GameObject Opener(out GameObject mark)
    {
        var button = IconButton("armour", Palette.Navy, HudDock.ButtonSize)
            .With<RestsInFights>()
            .WithNews(out mark)
            .Pops()
            .In(ScreenStates.Gameplay);
        // Added after the chain, as it needs the animation and the mark that the chain puts on the
        // button.
        button.Add(
            new OpenInventoryButton
            {
                InventoryState = ScreenStates.Inventory,
                Anim = button.Need<UiAnimScalable>(),
                NewDot = mark,
            }
        );
        return button;
    }

    /// <summary>
    /// It starts inactive, so this camera takes no part until something switches it on.
    /// InventoryView gets its BesideScreen for that side of the work.
    /// </summary>
    private static GameObject Eye(Canvas canvas) =>
        new("Equipment Eye", active: false)
        {
            new VirtualCamera
            {
                Priority = 70,
                Blend = .5f,
                Body = new Framing
                {
                    Pitch = 24,
                    Distance = 15,
                    Offset = new(0, 1.5f, 0),
                },
            },
            new BesideScreen { Canvas = canvas, Covered = GearScreen.UprightHeight },
        };
}
