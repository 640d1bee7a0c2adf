/*
 * Sets up the office in the main scene where found relic parts are put together.
 * LostPropertyOffice makes the table, the keeper, the lamp and the standing place, then goes
 * through RelicList and gets an exhibit from Exhibit and a chest from Reward for each relic. These
 * go as shelves to one RelicsExhibition, together with the standing place, the keeper and the
 * close-up. The code here only builds and connects; callbacks added to each exhibit set off sound
 * and confetti later.
 */
using Oskel;
using Torvik.Conditions;
using Torvik.Content.Cameras;
using Torvik.Content.Floors;
using Torvik.Content.Guidance;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Items;
using Torvik.Luck;
using Torvik.Relics;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Town.Buildings;
using static Kits.Shape;
using static Kits.Ui;

namespace Torvik.Content.Relics;

/// <summary>The Lost Property Office: a long table in front of its door, on which relics become whole again.</summary>
[Content]
public static class LostProperty
{
    /// <summary>
    /// In metres, like TableHeight: the collider and the exhibits multiply by UnitsPerMetre, while
    /// Apart is in world units already.
    /// </summary>
    private const float TableWidth = 6;
    private const float TableHeight = .6f;
    private const float RelicSize = 1.6f;

    /// <summary>World units from one relic to the next.</summary>
    private const float Apart = 1.7f;

    private static readonly TextStyle Count = TextStyles.Number with { Size = 30 };

    private static Model Table { get; } = Modeller.Make(BuildTable, name: "Relic table");

    public static IsAnyRelicFoundCondition IsAnythingFound => Assets.Asset<IsAnyRelicFoundCondition>(static _ => { });

    public static PoolData RelicOrbs => Assets.Asset<PoolData>(pool => pool.Reference = Orb);

    public static GameObject Orb() =>
        new("Relic orb")
        {
            new Halo
            {
                Color = Color.Hex(0xFFE9A8),
                Radius = .7f,
                Brightness = 1,
            },
            new ParticleSystem
            {
                Loops = true,
                RateByWay = 6,
                Lifetime = (.3f, .7f),
                Speed = (.1f, .5f),
                Size = (.08f, .16f),
                Color = Color.Hex(0xFFD77A),
                Shape = new Ball(.1f),
                Look = new Puff { Added = 1 },
            },
        };

    [InScene(MainScene.Key)]
    public static GameObject LostPropertyOffice()
    {
        var edda = Townsfolk.Edda();
        edda.Transform.LocalPosition = new(5.6f, 0, .2f);
        edda.Transform.LocalAngles = new(0, 8, 0);
        // The same trigger goes to the standing place, the exhibition and the sign, so that all of
        // them speak of one spot.
        var standing = new UiTrigger { RestartOnSelected = true };
        var place = StandingPlaces.Make(new(1.2f, 0, 4.1f), radius: 1.8f, standing);
        var office = new GameObject("Lost Property", at: new(-21.8f, 0, 11.2f), turn: new(0, 166, 0))
        {
            new MeshRenderer { Model = Table },
            new ContactShade { Radius = 1.6f },
            new BoxCollider { Centre = new(0, 1.5f, 0), Size = new(TableWidth * WorldScale.UnitsPerMetre, 3, 1.4f) },
            edda,
            Lamp(),
            place,
            GameSounds.Reward.ToObject(out var placed),
            // Shows all of the table, between the bars at the picture's edges and over a digger with all his ore.
            CloseUp.Make(new(0, 15.4f, 9), new(0, 1, .9f), out var moment, width: 1.3f, state: ScreenStates.Cutscene),
        };
        var shelves = new List<RelicShelf>();
        foreach (var relic in RelicList.All)
        {
            // The shelves made so far serve as the relic's index, so the shelf must be added last
            // in the loop. Half of the highest index is taken off to centre the row: four relics
            // would stand at -2.55, -.85, .85 and 2.55.
            var x = (shelves.Count - (RelicList.All.Count - 1) / 2f) * Apart;
            var exhibit = Exhibit(relic, new(x, TableHeight * WorldScale.UnitsPerMetre, 0));
            // One sound serves the whole table, while each exhibit gets confetti of its own, above
            // its relic.
            exhibit.OnOrbDisappeared.Add(() => placed.PlaySound());
            exhibit.GameObject.Add(Celebrations.Confetti(new(0, 2.4f, 0), out var confetti));
            exhibit.OnCompleted.Add(confetti.Play);
            // The chests stand in front of the table, the first at -2.6 and each next one .3
            // further along.
            var reward = Reward(relic, new(-2.6f + shelves.Count * .3f, 0, 3));
            office.Add(exhibit.GameObject);
            office.Add(reward.GameObject);
            shelves.Add(new(exhibit, Townsfolk.Line($"story_{relic.Id}", Voices.Edda), reward));
        }
        office.Add(
            new RelicsExhibition
            {
                Expositions = shelves,
                Place = standing,
                Keeper = edda.Need<Townsperson>(),
                Moment = moment,
            }
        );
        // The sign asks for the state of the standing place's object, so it is shown only while
        // that is active.
        return office.WithSign("teapot", height: 4.6f, () => standing.GameObject.Active);
    }

    /// <summary>A lamp that Edda puts behind the table when the first thing has come back.</summary>
    private static GameObject Lamp() =>
        new("Lamp", at: new(0, 0, -1.1f), size: new(1.4f))
        {
            new MeshRenderer { Model = PostGallery.ReadingLamp },
            new GameObject("Light", at: new(0, 2.2f, .45f))
            {
                new Halo
                {
                    Color = Color.Hex(0xFFD98A),
                    Radius = 1.3f,
                    Brightness = .3f,
                },
            },
            new ConditionActivator { Condition = IsAnythingFound },
        };

    /// <summary>
    /// Puts one relic on the table with its number in front, and returns the component; its object
    /// is reached through that.
    /// </summary>
    private static RelicExhibit Exhibit(FullRelicTemplate relic, Vector3 at)
    {
        var number = Text("", Count);
        var sign = Canvas("Count")[number.Fill()].Size(90, 40);
        sign.Need<Canvas>().IsInWorld = true;
        // Keeps the number from catching clicks and touches.
        sign.Add(new CanvasGroup { TakesPointer = false });
        sign.Transform.LocalPosition = new(0, -.4f, 1);
        // The number leans towards the camera, which looks down on the table.
        sign.Transform.LocalAngles = new(40, 180, 0);
        // Brings the canvas of 90 by 40 down to about 1.2 by .54 world units, narrower than the
        // distance between relics, so neighbouring numbers don't overlap.
        sign.Transform.LocalScale = new(.0135f);
        var whole = new GameObject("Relic", size: new(RelicSize));
        var parts = new List<MeshRenderer>();
        foreach (var part in relic.FullTrophy)
        {
            // The list and the child object must hold the same renderer, hence parts[^1] in the
            // next line. The list keeps the order of FullTrophy.
            parts.Add(new MeshRenderer { Model = part.Model });
            whole.Add(new GameObject(part.Name, at: part.Place) { parts[^1] });
        }
        var exhibit = new RelicExhibit
        {
            FullRelic = relic,
            Parts = parts,
            NumberText = number.Need<Label>(),
            RelicOrbPool = RelicOrbs,
            Landing = ChestEffects.Opening(Rarity.Common),
        };
        // The object needs no variable: adding the exhibit to it is what gives exhibit.GameObject
        // its value for the caller. The landing effect becomes a child as well, so it plays at the
        // relic's place.
        _ = new GameObject(relic.Id, at: at) { whole, sign, exhibit, exhibit.Landing.GameObject };
        return exhibit;
    }

    /// <summary>The reward: Edda pays with a chest, and a story.</summary>
    private static ThankYouBox Reward(FullRelicTemplate relic, Vector3 at)
    {
        // What is inside is the same for each relic; only the box's id differs.
        var chest = CampPrizes.Chest(
            CaveMachines.GoldenChest,
            CaveMachines.GoldenChestLid,
            size: 1.3f,
            CardPacks.Offices,
            cardsCount: 6,
            gems: 25,
            Rarity.Epic
        );
        chest.Transform.LocalPosition = at;
        // The chest stays hidden until the reward is due. From here on, searches in it have to
        // include inactive objects, as the next line does.
        chest.Active = false;
        var reward = new ThankYouBox { Id = relic.Id, Chest = chest.GetInChildren<ChestCollectable>(inactive: true)! };
        chest.Add(reward);
        chest.Add(Guide.Thanks(reward));
        return reward;
    }

    /// <summary>
    /// Models the table around its middle, with the floor at 0. Parts are placed by their centres,
    /// so heights are given less half a thickness.
    /// </summary>
    private static Geometry BuildTable()
    {
        // The board is .1 thick and centred at .55, which puts its top exactly at TableHeight.
        var table = Carpentry.Plank(TableWidth, .1f, .86f, 6, .03f).Move(0, TableHeight - .05f, 0);
        table.Add(Cube(TableWidth - .1f, .03f, .6f, Color.Hex(0x3F9E8C), 0), 0, TableHeight, 0);
        // The front cloth hangs from .57 down to .23, just at the board's edge, and is a little
        // darker than the top so that the fold can be seen.
        table.Add(Cube(TableWidth - .1f, .34f, .03f, Color.Hex(0x3F9E8C).Times(.85f), 0), 0, TableHeight - .2f, .42f);
        // Four legs, one for each pair of signs: at 2.8 to either side and .3 to front and back,
        // which keeps them under the board.
        foreach (var x in (float[])[-1, 1])
        foreach (var z in (float[])[-1, 1])
            table.Add(
                Carpentry.Plank(.12f, TableHeight, .12f, 4),
                x * (TableWidth / 2 - .2f),
                TableHeight / 2,
                z * .3f
            );
        return table;
    }
}
