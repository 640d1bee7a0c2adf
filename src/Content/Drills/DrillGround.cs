/*
 * Places the drill in the main scene, in two parts that meet through ScreenStates.Drill. Cake
 * builds the prop in the yard, with a standing place whose trigger carries that state. Course
 * yields the root objects behind it: the knack cards, the clock, the object that runs the drill,
 * the map and the level screen. Several builders hand out values that a later step needs, so their
 * order matters.
 */
using Oskel;
using Torvik.Conditions;
using Torvik.Content.Floors;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Drills;
using Torvik.Shop;
using Torvik.StandingStill;
using Torvik.Ui;
using Velmora.Levels;

namespace Torvik.Content.Drills;

/// <summary>
/// Behind Ambrose's tower stands a cake with too many candles: the way to his course, for players who have seen the
/// first floor.
/// </summary>
[Content]
public static class DrillGround
{
    private static readonly Vector3 Yard = new(-32.2f, 0, .9f);

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Cake()
    {
        var cake = new GameObject("Birthday cake", at: new(0, 0, 1.5f), size: new(.16f))
        {
            new MeshRenderer { Model = BirthdayCake.Cake },
            new CapsuleCollider { Radius = 12, Height = 26 },
            new ContactShade { Radius = 14 },
        };
        // The spots are in metres, and ToObject turns them into the cake's own units. Three tier
        // heights plus .1 put the candles on top of the third tier.
        foreach (var (x, z) in ((float, float)[])[(-2, -1.2f), (0, -2.3f), (2, -1.2f)])
            cake.Add(
                new GameObject(
                    "Candle",
                    at: WorldScale.ToObject(new(x, BirthdayCake.TierHeight * 3 + .1f, z)),
                    size: new(1.8f)
                )
                {
                    new MeshRenderer { Model = BirthdayCake.Candle },
                    BirthdayCake.Flame(),
                }
            );
        return new GameObject("Fire drill", at: Yard)
        {
            cake,
            StandingPlaces
                .Make(new(0, 0, -1.9f), radius: 2, new UiTrigger { State = ScreenStates.Drill })
                .WithSign("dynamite", height: 4.2f, static () => LevelsCollection.Instance.UnlockedLevelIndex == 0),
            new ConditionActivator { Condition = Strollers.Opened(CaveList.PostGallery) },
        };
    }

    [InScene(MainScene.Key)]
    [Unseen]
    public static IEnumerable<GameObject> Course()
    {
        var knacks = DrillScreen.Knacks(out var knackPage);
        GameSounds.Key.ToObject(out var chosen);
        GameSounds.Victory.ToObject(out var done);
        // The same instance becomes a component of the object below and the Choice of FireDrill,
        // so both work with one page of cards.
        var choice = new KnackChoice
        {
            Page = knackPage,
            State = ScreenStates.Knacks,
            OnChosen = { () => chosen.PlaySound() },
        };
        yield return knacks;
        yield return DrillScreen.Clock();
        yield return new GameObject("Fire drill")
        {
            chosen.GameObject,
            done.GameObject,
            new LevelsSelector(),
            choice,
            new FireDrill
            {
                Knacks = Drills.Knacks.All,
                Choice = choice,
                Prizes = DrillLevels.MakePrizes(),
                Giver = new RewardGiver.Villager("ambrose", "drill_won"),
                OnDone = { () => done.PlaySound() },
            },
        };

        // The screen comes first because it makes the texture, then the map, whose camera draws on
        // it. Only then can the picture get a click handler that knows this camera.
        var screen = DrillScreen.Build(out var page, out var picture, out var cake);
        var map = DrillMap.Build(picture, out var eye, out var levels);
        cake.Add(new RenderTextureClickHandler { SourceCamera = eye });
        // The search includes inactive children, so it finds the animation even if the screen is
        // switched off. MakePrizes builds a new list at each call, so the board and FireDrill hold
        // equal but separate ones.
        screen.Add(
            new DrillBoard
            {
                Page = page,
                Anim = screen.GetInChildren<UiAnimScalable>(inactive: true)!,
                Map = map,
                Levels = levels,
                Prizes = DrillLevels.MakePrizes(),
            }
        );
        yield return map;
        yield return screen;
    }
}
