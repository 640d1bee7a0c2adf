using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Town;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Guidance;
using Torvik.HardMode;
using Torvik.Hero;
using Torvik.Luck;
using Torvik.Machines;
using Torvik.Town.Buildings;
using Torvik.Travel;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Guidance;

/// <summary>The small light that leads through the first minutes, and where it leads.</summary>
[Content]
public static class Guide
{
    /// <summary>Ore that pays for the first pickaxe and the first shovel.</summary>
    public const int EnoughForTheFirstTools = 60;

    private static readonly Color Gold = Color.Hex(0xFFC83C);

    /// <summary>The light. It is not seen before there is somewhere to lead.</summary>
    [Unseen]
    [InScene(MainScene.Key)]
    public static GameObject Light() =>
        new("Guiding Light")
        {
            new GameObject("Body")
            {
                new Halo
                {
                    Color = Gold,
                    Brightness = .55f,
                    Radius = 1.5f,
                    Flicker = .2f,
                },
                new GameObject("Heart")
                {
                    new Halo
                    {
                        Color = Color.Hex(0xFFF6D8),
                        Brightness = 1,
                        Radius = .5f,
                    },
                },
            }.As(out var body),
            new ParticleSystem
            {
                PlaysAtOnce = false,
                Loops = true,
                // Behind a screen the world stands still, but sparks must go out.
                Unscaled = true,
                Rate = 10,
                RateByWay = 5,
                Lifetime = (.5f, 1.3f),
                Speed = (.1f, .7f),
                Gravity = 1.4f,
                Size = (.06f, .15f),
                Color = Gold,
                OtherColor = Color.Hex(0xFFF2C0),
                Shape = new Ball(.25f),
                Look = new Puff { Added = .6f, Hardness = .6f },
            }.As(out var sparks),
            // The second trip begins on foot, by a way that nobody has walked yet.
            new GuidingLight
            {
                Body = body,
                Sparks = sparks,
                LeadsAtOnce = IsLed,
            },
        };

    /// <summary>New players are led, and so are those who have opened a floor and not yet seen its door.</summary>
    private static bool IsLed() =>
        LevelNodes.Main.Value == 0 || CaveLoadSettingsCollection.Instance.NewlyOpened is not null;

    /// <summary>The keys that make the digger walk, shown below him until he does.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject FirstSteps()
    {
        var keys = ScreenParts
            .KeySign(Icon("arrow_keys", 132), Icon("pad_stick", 92))
            .At(At.Center, 0, -150)
            .With<Floating>(floating => (floating.Way, floating.Period) = (new(0, 5), 1.2f))
            .Pops()
            .Tune<UiAnimScalable>(anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        return Canvas("First Steps", order: -5)[Box().Fades().In(ScreenStates.Gameplay)[keys]]
            .With(new MoveHint { Hint = keys.Need<UiAnimScalable>(), ShowDelay = 3 });
    }

    /// <summary>
    /// The ore on the player's back wants to be sold. Nobody who has left the village goes back for half a load.
    /// </summary>
    public static Goal Stall =>
        new()
        {
            Order = GuideOrder.Ore,
            IsDue = static () =>
                Player is { Backpack: var backpack } player
                && (player.IsInTown ? !backpack.IsEmpty : !backpack.CanPickupMore),
        };

    /// <summary>The smithy is a goal for players who can pay for a better tool.</summary>
    public static Goal Smithy =>
        new() { Order = GuideOrder.Smithy, IsDue = static () => Player is { IsInTown: true } && Upgrades.CanSharpen };

    /// <summary>A player who has drunk all tea finds some for nothing.</summary>
    public static Goal Kettle =>
        new()
        {
            Order = GuideOrder.Tea,
            IsDue = static () => Player is { IsInTown: true } && Currencies.Tea.Value == 0 && NurseTent.Brew.Value > 0,
        };

    /// <summary>Over the brook somebody has a skill to throw: for players who have fought, and will again.</summary>
    /// <param name="talk">The talk in which he throws it.</param>
    public static Goal FirstGift(FirstTalk talk) =>
        new()
        {
            Order = GuideOrder.Lesson,
            IsDue = () => Player is { IsInTown: true } && talk.Enabled && Upgrades.Weapon.Level > 2,
        };

    /// <summary>A skill for nothing, once a way leads to its teacher.</summary>
    /// <param name="canBegin">True while the player has no skill yet.</param>
    public static Goal FirstLesson(Func<bool> canBegin) =>
        new()
        {
            Order = GuideOrder.Lesson,
            IsDue = () => Player is { IsInTown: true } && TownBridge.BridgeIsMended.IsMet && canBegin(),
        };

    /// <summary>
    /// The way home, for a player who carries enough, who has the rune of another floor, or for whom a party waits.
    /// </summary>
    public static Goal Portal()
    {
        var way = new NavPath();
        Goal goal = null!;
        return goal = new()
        {
            Order = GuideOrder.Ore,
            IsDue = static () =>
                IsLoaded || CaveLoadSettingsCollection.Instance.NewlyOpened is not null || TownParties.PartyIsDue.IsMet,
            IsBarred = () =>
                Player is { } player
                && (!Game.Current.Navigation.FindPath(player.Transform.Position, goal.Place, way) || LeadsToBoss(way)),
        };
    }

    /// <summary>
    /// True if the way leads through the court of an enemy whom nobody wants to meet on his way home.
    /// </summary>
    private static bool LeadsToBoss(NavPath way)
    {
        const float Step = 6;

        for (var i = 1; i < way.Corners.Count; i++)
        {
            var (from, to) = (way.Corners[i - 1], way.Corners[i]);
            var steps = MathF.Ceiling(Vector3.Distance(from, to) / Step);
            for (var step = 1; step <= steps; step++)
                if (
                    CombatZone.At(Vector3.Lerp(from, to, step / steps)) is { IsCompleted: false } zone
                    && zone.Spawners.Any(static spawner => spawner is EnemySpawner { HasEntrance: true })
                )
                    return true;
        }
        return false;
    }

    /// <summary>The same portal, when nothing is left to be done on this side.</summary>
    public static Goal WayOut => new() { Order = Goal.Last, IsDue = static () => true };

    private static PlayerFacade? Player => PlayerFacade.Instance;

    private static bool IsLoaded =>
        Player is { Backpack: { } backpack }
        && (!backpack.CanPickupMore || FirstTrip.IsAhead && backpack.Count >= EnoughForTheFirstTools);

    /// <summary>The way down comes before all else for a player on a storey without stairs.</summary>
    /// <param name="height">The height of the storey.</param>
    public static Goal WayDown(float height)
    {
        const float Step = 1;

        return new()
        {
            Order = GuideOrder.WayDown,
            IsDue = () => Player is { } player && MathF.Abs(player.Transform.Position.Y - height) < Step,
        };
    }

    /// <summary>The wheel in the Vault: it is what the egg was paid for.</summary>
    public static Goal Wheel(WheelOfFortune wheel) =>
        new() { Order = GuideOrder.Wheel, IsDue = () => wheel.HasFreeTurn };

    /// <summary>
    /// A prize that lies about in the Vault, since nobody can come back for it. Also for other rooms with one way out.
    /// </summary>
    public static Goal LeftInVault(GenericCollectable prize) =>
        new() { Order = GuideOrder.LeftInVault, IsDue = () => !prize.IsCollected };

    /// <summary>The way out of the Vault, after all that, for as long as the visit lasts.</summary>
    public static Goal OutOfVault => new() { Order = GuideOrder.OutOfVault, IsDue = static () => true };

    /// <summary>The way back to the rocks, unless there is something to do on a higher floor.</summary>
    public static Goal WayBack(WayBack way) =>
        new() { Order = GuideOrder.WayBack, IsDue = () => way.Cave is { } left && left == HighestFloor };

    /// <summary>Something at the doors that begins when the player comes, and is there only until then.</summary>
    public static Goal Revelation => new() { Order = GuideOrder.Revelation, IsDue = static () => true };

    /// <summary>The lever that brings the hall with the highest open door.</summary>
    public static Goal OtherHall(CaveHubSwitch halls) =>
        new()
        {
            Order = GuideOrder.OtherHall,
            IsDue = () =>
                HighestFloor is { } highest
                && halls.CurrentHubModel is { } hall
                && hall.Doors.All(door => door.Reference != highest),
        };

    /// <summary>The highest open floor with something left to do.</summary>
    public static Goal Door(CaveLoadSettings cave) =>
        new() { Order = GuideOrder.Door(cave.CaveLevel), IsDue = () => IsWorthAVisit(cave) };

    private static CaveLoadSettings? HighestFloor => CaveLoadSettingsCollection.Instance.List.FindLast(IsWorthAVisit);

    private static bool IsWorthAVisit(CaveLoadSettings cave) =>
        cave is { IsBuilt: true, IsUnlocked: true } && HasSomethingToDo(cave);

    /// <summary>
    /// A cave stays loaded until another one is entered. All others are remembered as they were last seen. If only a
    /// bridge was left there, the player has something to do once he can pay for it.
    /// </summary>
    private static bool HasSomethingToDo(CaveLoadSettings cave)
    {
        var price = DataSaveManager.Instance.GetProperty(
            $"{cave.Id}_price_of_what_is_left{HardModeController.PreFix(HardModeController.Level)}",
            0
        );
        if (CaveLoader.IsThere(cave))
            price.Value =
                Goal.IsAnyDueInCave ? 0
                : CaveLoader.LoadedCave?.GetInChildren<Bridge>() is { IsBuilt: false } bridge ? bridge.Cost
                : int.MaxValue;
        return Currencies.Coins.CanAfford(price.Value);
    }

    /// <summary>
    /// A bridge to richer rocks, once no whole heap is left on this side and the player can pay for it.
    /// </summary>
    public static Goal Bridge(Bridge bridge) => new() { Order = GuideOrder.Bridge, IsDue = () => bridge.CanAfford };

    /// <summary>
    /// The prize of a camp or a boss. It can come down behind the buttons, while all else calls home already.
    /// </summary>
    public static Goal Prize(GenericCollectable prize) =>
        new() { Order = GuideOrder.Won, IsDue = () => !prize.IsCollected };

    /// <summary>The town's present for a player who has earned it, before he sells and buys.</summary>
    public static Goal Thanks(ThankYouBox box) =>
        new() { Order = GuideOrder.Won, IsDue = () => Player is not { IsInTown: false } && !box.IsTaken };

    /// <param name="chunk">The chunk behind which it waits.</param>
    public static Goal Rune(CaveLoadSettings cave, int chunk) =>
        new() { Order = GuideOrder.After(chunk), IsDue = () => !cave.IsUnlocked };

    /// <param name="chunk">The chunk after which the player is ready for the fight.</param>
    public static Goal Boss(CombatZone zone, int chunk) =>
        new() { Order = GuideOrder.After(chunk), IsDue = () => zone.CurrentState != CombatZoneState.Completed };
}
