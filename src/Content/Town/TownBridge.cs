/*
 * Builds the town's bridge as two objects at the same place, one mended and one broken, between
 * which a Building chooses by BridgeIsMended. The broken one also holds all that belongs to the
 * wait: the wall in the gap, the rope, the notice and the first talk, which hands over a skill.
 * CityBridge receives the building, a close-up and the condition HasTimeForTheTown, and so links
 * the repair to the progress of the game.
 */
using Oskel;
using Torvik.Conditions;
using Torvik.Content.Cameras;
using Torvik.Content.Dialogues;
using Torvik.Content.Guidance;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Skills;
using Torvik.Content.Sounds;
using Torvik.Dialogues;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Skills;
using Torvik.Town.Buildings;

namespace Torvik.Content.Town;

/// <summary>The bridge over the brook. The Office has impounded its middle until somebody wins a floor.</summary>
[Content]
public static class TownBridge
{
    /// <summary>
    /// The key ties the condition to its stored state; with another key, a bridge that is already
    /// mended would no longer be known as such.
    /// </summary>
    public static GenericCondition BridgeIsMended =>
        Assets.Asset<GenericCondition>(condition => condition.DataKey = "town_bridge");

    [InScene(MainScene.Key)]
    public static GameObject BridgeOverTheBrook()
    {
        var place = new Vector3(TownPlan.Bridge.X, 0, TownPlan.Bridge.Y);
        var mended = new GameObject("Mended", active: false) { Bridge(TownProps.BrookBridge, place) };
        // The invisible box closes the gap: it reaches 2.3 units from the middle along x and is 8
        // high. The rope hangs at 4.6, well before it, so the player can come up to the rope and
        // the notice.
        var broken = new GameObject("Broken")
        {
            Bridge(TownProps.BrokenBridge, place),
            new GameObject("Gap", at: place, layer: WorldLayers.Walls)
            {
                new BoxCollider { Size = new(4.6f, 8, 4.4f) },
            },
            new GameObject("Rope", at: place + new Vector3(4.6f, .1f, 0), turn: new(0, 90, 0))
            {
                new MeshRenderer { Model = TownProps.Fence },
            }.As(out var rope),
            GameSounds.CageRattles.ToObject(out var creak, volume: .5f),
        };
        // Made only now because its talk needs the rope and the creak, which are assigned while
        // the broken bridge is being built.
        var sign = new GameObject("Notice", at: place + new Vector3(4.6f, 0, 0));
        Signs.LetRead(sign, "sign_bridge");
        var talk = new FirstTalk
        {
            DataKey = "talked_across_brook",
            Talk = AcrossTheBrook(() =>
            {
                // Runs during the digger's line in the talk, when he tries the rope: it creaks and
                // shakes.
                creak.PlaySound();
                rope.Transform.ShakePosition(.7f, .1f);
            }),
        };
        sign.Add(talk);
        // The guide gets the very talk that hangs on the sign, so both must be the same object.
        sign.Add(Guide.FirstGift(talk));
        // As a child of the broken bridge, the notice goes away with it, and so do the talk and
        // the guide.
        broken.Add(sign);
        // The order of the children matters: dust, hammers, moment and bridge are assigned by
        // earlier entries and used by later ones. The mended bridge starts inactive and is handed
        // to Building together with the broken one, so a new object that belongs to one state
        // should go under that parent.
        return new GameObject("City bridge")
        {
            mended,
            broken,
            new GameObject("Dust") { ProjectSites.Dust().As(out var dust) },
            GameSounds.BuildingRises.ToObject(out var hammers),
            CloseUp.Make(place + new Vector3(5, 12, -17), place, out var moment, state: ScreenStates.Cutscene),
            new Building
            {
                IsBuiltCondition = BridgeIsMended,
                BuiltObject = mended,
                NotBuiltObjects = [broken],
                BuildParticle = dust,
                Sound = hammers,
            }.As(out var bridge),
            new CityBridge
            {
                CaveCompleted = ProjectSites.HasTimeForTheTown,
                Bridge = bridge,
                Moment = moment,
                PlayState = ScreenStates.Gameplay,
            },
        };
    }

    /// <summary>
    /// The talk in which Ambrose throws the first skill over the brook, so that nobody meets the first guard without
    /// one.
    /// </summary>
    /// <param name="tryRope">Called when the digger leans on the rope to measure the gap.</param>
    private static Dialogue AcrossTheBrook(Action tryRope) =>
        new(
            [
                Talks.Line(Voices.Ambrose, "ambrose", Mood.Worried, "talk_brook_1"),
                Talks.Line(Voices.Digger, "digger", Mood.Determined, "talk_brook_2") with
                {
                    IsPlayer = true,
                    Reaction = tryRope,
                },
                Talks.Line(Voices.Ambrose, "ambrose", Mood.Sly, "talk_brook_3"),
                Talks.Line(Voices.Ambrose, "ambrose", Mood.Happy, "talk_brook_4", gift: "kettle_rain"),
            ],
            static _ =>
            {
                // The talk is repeated if the program was closed at its end.
                if (!Lessons.KettleRain.IsUnlocked)
                    PlayerFacade.Instance?.Skills.UpgradeForFree(Lessons.KettleRain);
            }
        );

    /// <summary>
    /// Both states are built here, so they share position and turn and the change from one to the
    /// other doesn't shift the bridge.
    /// </summary>
    private static GameObject Bridge(Model model, Vector3 place) =>
        new(model.Name, at: place, turn: new(0, 90, 0), tag: SeeThrough.StaysSolid)
        {
            new MeshRenderer { Model = model },
        };
}
