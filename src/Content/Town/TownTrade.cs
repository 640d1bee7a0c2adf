/*
 * Builds the stall, where ore is sold, and the smithy, where tools are improved, each as one tree
 * of game objects. Both methods first fetch their person from Townsfolk, then nest the parts in
 * initializers and last hang handlers on the BuildingSite that Site has put into the tree. Parts
 * reach each other through out variables, so an entry that fills one must stand before the entry
 * that uses it. At the stall one ShopController is shared by the parts that take part in a sale.
 * At the smithy the Smith that comes with Hetta gets its effects only when the tree is complete.
 */
using Oskel;
using Torvik.Analytics;
using Torvik.Commentary;
using Torvik.Content.Cameras;
using Torvik.Content.Economy;
using Torvik.Content.Guidance;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Dialogues;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Town;

namespace Torvik.Content.Town;

/// <summary>
/// The places where ore becomes coins and coins become better tools. Each place is whole: house, people, counter,
/// light. Its front is its own z; the customer stands there.
/// </summary>
[Content]
public static class TownTrade
{
    /// <summary>The height of signs, over the heads of people who stand there.</summary>
    private const float SignHeight = 5.2f;

    /// <summary>
    /// Shared by the light at the anvil, the picture cards of the outfit and the sparkle at the
    /// counter, so a change shows in all three places.
    /// </summary>
    private static readonly Color WarmLight = Color.Hex(0xFFB84A);

    /// <summary>
    /// A property and not a field, so Line looks the words up anew whenever the rounding event asks
    /// for them.
    /// </summary>
    private static SpokenText RoundingUp => Townsfolk.Line("talk_barnaby_rounded", Voices.Barnaby);

    /// <summary>Barnaby buys ore here, and sells backpacks.</summary>
    public static GameObject Stall()
    {
        var keeper = Townsfolk.Barnaby();
        keeper.Transform.LocalPosition = new(0, 0, -.1f);
        // One controller for the whole stall. The subscriber, the pour, the shopkeeper and the
        // ShopUiTrigger of the standing place must hold this same instance, or they would follow
        // different sales.
        var shop = new ShopController { SellCurrency = Currencies.Coins, VideoAdConfig = Advertisements.SellBackpack };
        // Draws nothing itself. OrePour takes its transform as the counter, and the stars of
        // experience start from it.
        var counter = new GameObject("Counter top", at: new(.1f, 1.6f, .75f));
        var firstSale = new ShopSubscriber { ShopController = shop };
        // The subscriber's own method answers its OnSellAll event. Barnaby's extra line hangs on
        // the separate OnRoundedUp event, so a sale that doesn't raise that one leaves it unsaid.
        firstSale.OnSellAll.Add(firstSale.CalculateNeededCurrency);
        firstSale.OnRoundedUp.Add(() => keeper.Need<Townsperson>().Say(RoundingUp));
        var standing = new UiTrigger { State = ScreenStates.Shop, OnSelected = { TutorialProgress.VisitedShop } };
        // Read at each trigger and not once at building time: while IsFirstSale is true this
        // becomes false and the joystick can't end the visit, and at a later visit it becomes true
        // again.
        standing.OnTrigger.Add(() => standing.CanLeaveUsingJoystick = !ShopView.IsFirstSale);
        // The order of the entries matters: clink, sparkle and fullPack are filled by the entries
        // before OrePour and Shopkeeper, which use them. Moving a user above its source doesn't
        // compile.
        var stall = new GameObject("Stall")
        {
            shop,
            keeper,
            counter,
            new BoxCollider { Centre = new(0, 2.5f, .3f), Size = new(5.6f, 5, 2.2f) },
            Site(
                TownBuildings.Stall,
                room: 2.4f,
                delay: .8f,
                reportedAs: "shop",
                seenFrom: new(3, 9, 17),
                seen: new(0, 2.4f, 0),
                (TownProps.BuildingCrate, new(-3, 0, -.9f)),
                (MineProps.Crate, new(.75f, 0, 1)),
                (MineProps.Crate, new(-.65f, 0, 1.05f))
            ),
            GameSounds
                .OreCollected.ToObject(out var clink, volume: .8f, pitchDeviation: .012f, reach: 40)
                .With(new RisingPitch()),
            Sparkle(out var sparkle),
            Celebrations.Confetti(new(0, 3.2f, 1), out var fullPack),
            new OrePour
            {
                ShopController = shop,
                Counter = counter.Transform,
                Clink = clink,
                Sparkle = sparkle,
            },
            Experience(from: counter, new(0, .5f, 3.7f)).With<ShopExpDropper>(),
            new Shopkeeper
            {
                ShopController = shop,
                Animator = keeper.Need<Animator>(),
                Person = keeper.Need<Townsperson>(),
                Confetti = fullPack,
                Comments =
                [
                    Townsfolk.Line("talk_barnaby_sold_1", Voices.Barnaby),
                    Townsfolk.Line("talk_barnaby_sold_2", Voices.Barnaby),
                    Townsfolk.Line("talk_barnaby_sold_3", Voices.Barnaby),
                ],
            },
            // This comes after the shopkeeper, whose usual remark would hide the other one.
            firstSale,
            StandingPlaces
                .Make(
                    new(0, 0, 3.1f),
                    radius: 2.4f,
                    standing,
                    StandingPlaces.View(aside: 3.4f, new(0, 1.2f, -3.1f)),
                    Guide.Stall
                )
                .WithSign("coin", SignHeight, static () => PlayerFacade.Instance is { Backpack.CanPickupMore: false })
                .With(new ShopUiTrigger { ShopController = shop }),
        };
        // The lookup works only now that Site is part of the tree. If no VoiceEventsOneTimers
        // instance exists when the building rises, the handler does nothing.
        stall.GetInChildren<BuildingSite>()!.OnRisen.Add(static () => VoiceEventsOneTimers.Instance?.BuildShop());
        return stall;
    }

    /// <summary>Hetta makes pickaxe and weapon better here.</summary>
    public static GameObject Smithy()
    {
        var smith = Townsfolk.Hetta();
        // A hammer's length from the anvil.
        smith.Transform.LocalPosition = new(1.6f, 0, 3.2f);
        // Lies on the anvil prop, which has the same x of 1.6 and z of 5.1, so both must move
        // together. Its light starts at intensity 0 and goes to the Smith as Glow, so it stays
        // dark until that value is raised.
        var anvil = new GameObject("Anvil top", at: new(1.6f, 1.3f, 5.1f))
        {
            Sparks(out var sparks),
            new PointLight
            {
                Color = WarmLight,
                Intensity = 0,
                Range = 9,
            }.As(out var glow),
        };
        // The places depend on each other: Hetta stands at z 3.2, the anvil is 1.9 in front of her
        // at 5.1, and the customer's place follows at 6.6. The trial at (3.2, 1.45, 4.75) hangs
        // over the pumpkin at (3.3, 0, 4.7), so these two belong together as well.
        var smithy = new GameObject("Smithy")
        {
            smith,
            new BoxCollider { Centre = new(0, 2.5f, 0), Size = new(6.6f, 5, 5) },
            Site(
                TownBuildings.Smithy,
                room: 3.6f,
                delay: 3.6f,
                reportedAs: null,
                // Far enough away to show the clothes that she hands out.
                seenFrom: new(3, 12, 24),
                seen: new(-1, 1.6f, 3),
                (TownProps.BuildingCrate, new(-1.2f, 0, .2f)),
                (TownProps.BuildingCrate, new(1.5f, 0, -.6f))
            ),
            Prop(TownBuildings.Anvil, new(1.6f, 0, 5.1f), room: .6f),
            Prop(TownProps.Pumpkin, new(3.3f, 0, 4.7f), room: .5f),
            Trial(new(3.2f, 1.45f, 4.75f)),
            anvil,
            Celebrations.Confetti(new(1.6f, 3, 5), out var upgraded),
            Experience(from: anvil, new(-.4f, .5f, 7.2f)),
            GameSounds.HitMetal.ToObject(out var blow, volume: .5f, pitchDeviation: .07f, reach: 34),
            GameSounds.UpgradeBought.ToObject(out var finished),
            StandingPlaces
                .Make(
                    new(-.7f, 0, 6.6f),
                    radius: 2.4f,
                    new UiTrigger
                    {
                        State = ScreenStates.Blacksmith,
                        OnSelected = { TutorialProgress.VisitedBlacksmith },
                    },
                    StandingPlaces.View(aside: 2.4f, new(0, 1.2f, -2.6f)),
                    Guide.Smithy
                )
                .WithSign("hammer", SignHeight, static () => Upgrades.CanSharpen),
        };
        // Site returns only its game object, so the component has to be found in the finished tree
        // before handlers can be hung on it.
        var site = smithy.GetInChildren<BuildingSite>()!;
        site.OnRisen.Add(static () => VoiceEventsOneTimers.Instance?.BuildBlacksmith());
        // The outfit is added once the tree exists, and the out variable gives the component whose
        // HandOut the risen building calls. The pieces themselves are made inactive.
        smithy.Add(Outfit().Out(out FirstOutfit outfit));
        site.OnRisen.Add(outfit.HandOut);
        // Townsfolk.Hetta gives the Smith only its Animator. These five effects come from the out
        // variables above and can be handed over only now. Both tuples are matched by position, so
        // a new effect needs the same place on either side.
        var work = smith.Need<Smith>();
        (work.Sparks, work.Glow, work.Blow, work.Finished, work.Confetti) = (sparks, glow, blow, finished, upgraded);
        return smithy;
    }

    /// <summary>Hetta's trial: she tries out on the pumpkin what her customer's pickaxe can do by now.</summary>
    private static GameObject Trial(Vector3 at)
    {
        // UpgradeItem gets the pickaxe's upgrade node and the empty Tool object as the spot for
        // its item, which thereby shares the turn of this parent. The entries stand in rising
        // order, 1, 8, 16 and 26, and each holds a function, so a pickaxe is built only when its
        // function is called.
        return new GameObject("Trial", at: at, turn: new(72, 60, 0))
        {
            new GameObject("Tool").As(out var tool),
            new UpgradeItem
            {
                UpgradeNode = Upgrades.Pickaxe,
                SpawnPoint = tool,
                Items =
                [
                    new(1, static () => Tool(Pickaxes.HandMeDown)),
                    new(8, static () => Tool(Pickaxes.BorrowedForever)),
                    new(16, static () => Tool(Pickaxes.TheLoudOne)),
                    new(26, static () => Tool(Pickaxes.Foreclosure)),
                ],
            },
        };

        static GameObject Tool(Model model) => new("Pickaxe") { new MeshRenderer { Model = model } };
    }

    /// <summary>
    /// The digger's own clothes. They were behind the tools in the crates, and land round the customer, out of his
    /// reach.
    /// </summary>
    private static GameObject Outfit()
    {
        // Measured on the ground from the standing place at (-.7, 6.6), the centres of boots,
        // waistcoat and helmet lie about 3.4, 3.9 and 4.3 away, beyond its radius of 2.4. If that
        // place moves, these have to move too.
        TutorialCollectableItem[] pieces =
        [
            Piece(TutorialItem.Boots, "work_boots", new(-4.1f, 0, 7)),
            Piece(TutorialItem.Armor, "work_waistcoat", new(-3.1f, 0, 9.7f)),
            Piece(TutorialItem.Helmet, "work_helmet", new(0, 0, 10.8f)),
        ];
        // The array is used twice: the game objects become children here, and the same components
        // go to FirstOutfit in the order boots, armor, helmet.
        return new GameObject("First Outfit")
        {
            pieces.Select(static piece => piece.GameObject),
            new FirstOutfit { Pieces = pieces },
        };
    }

    /// <summary>
    /// Makes one loose garment and returns its component, from which Outfit gets the game object.
    /// The picture's name also serves to name the object.
    /// </summary>
    private static TutorialCollectableItem Piece(TutorialItem item, string picture, Vector3 at)
    {
        var trigger = new SphereCollider { Radius = 1.4f, IsTrigger = true };
        var flop = GameSounds.ItemLands.ToObject(out var lands, reach: 40);
        var piece = new TutorialCollectableItem
        {
            Trigger = trigger,
            Item = item,
            JumpsFrom = new(0, 1.5f, 2.4f),
            OnLanded = { () => lands.PlaySound() },
        };
        // The object needs no variable, because adding the piece to it makes it reachable as
        // piece.GameObject. It starts inactive, so nothing lies before the smithy until it is
        // activated.
        _ = new GameObject($"Loose {picture}", at: at, active: false, layer: WorldLayers.Collectables)
        {
            trigger,
            piece,
            flop,
            Guide.Prize(piece),
            LooseCards.Picture(picture, WarmLight),
        };
        return piece;
    }

    /// <summary>Stars of experience, thrown from a counter to about where the customer stands.</summary>
    private static GameObject Experience(GameObject from, Vector3 landing)
    {
        // Has no model, only a position. The Experience object has no offset of its own, so the
        // landing counts from the building's origin, like the customer's place: z 3.7 against 3.1
        // at the stall, 7.2 against 6.6 at the smithy, .6 farther out in both.
        var target = new GameObject("Landing", at: landing);
        // The curve runs straight between its points: 0 gives 3, 1 gives 10, 2 gives 12 and 4
        // gives 16. The count thus climbs by 7 over the first unit and by only 2 for each one
        // after it.
        return new GameObject("Experience")
        {
            target,
            new ExpDropper
            {
                ExpOrbPool = LevelNodes.Orbs,
                LevelNode = LevelNodes.Main,
                StartPoint = from.Transform,
                TargetPoint = target.Transform,
                DropCountCurve = Curve.Linear((0, 3), (1, 10), (4, 16)),
            },
        };
    }

    /// <param name="crates">The crates that stand there before the building.</param>
    private static GameObject Site(
        Model building,
        float room,
        float delay,
        string? reportedAs,
        Vector3 seenFrom,
        Vector3 seen,
        params (Model Model, Vector3 At)[] crates
    )
    {
        var unbuilt = new GameObject("Crates");
        // Each crate is turned by four times its own x, so that crates in a row don't look lined
        // up: x of -3 gives -12, x of .75 gives 3. Without crates the holder simply stays empty.
        foreach (var (model, at) in crates)
            unbuilt.Add(
                new GameObject(model.Name, at: at, turn: new(0, at.X * 4, 0)) { new MeshRenderer { Model = model } }
            );
        var finished = new GameObject("Building")
        {
            new MeshRenderer { Model = building },
            PlaceBuilder.PaintedShadows(SceneLook.Town.SunDirection, [(default, room)]),
        };
        // The text in reportedAs decides two things: the name that is reported and whether
        // EndsTalk is set. The stall passes "shop" and gets both, the smithy passes null and gets
        // neither. The dust doesn't play at once, but is handed to BuildingSite with the sound and
        // the close-up.
        return new GameObject("Site")
        {
            new SeeThrough(),
            unbuilt,
            finished,
            GameSounds.BuildingRises.ToObject(out var sound),
            CloseUp.Make(seenFrom, seen, out var moment, seconds: 2.7f),
            new ParticleSystem
            {
                PlaysAtOnce = false,
                Bursts = [new(0, 46)],
                Duration = .3f,
                Lifetime = (.6f, 1.3f),
                Speed = (2, 7),
                Size = (.5f, 1.3f),
                Drag = 2,
                Color = Color.Hex(0xE8D6B4).WithAlpha(.7f),
                Shape = new Ball { Radius = 2.4f },
            }.As(out var dust),
            new BuildingSite
            {
                Unbuilt = unbuilt,
                Finished = finished,
                Delay = delay,
                EndsTalk = reportedAs is not null,
                ReportedAs = reportedAs,
                Dust = dust,
                Sound = sound,
                Moment = moment,
            },
        };
    }

    /// <summary>
    /// The room is the radius of the collider, and the shade reaches a fifth farther: .6 for the
    /// anvil gives a shade of .72, .5 for the pumpkin gives .6. The collider is 3 high whatever the
    /// model's own height.
    /// </summary>
    private static GameObject Prop(Model model, Vector3 at, float room) =>
        new(model.Name, at: at)
        {
            new MeshRenderer { Model = model },
            new ContactShade { Radius = room * 1.2f },
            new CapsuleCollider { Radius = room, Height = 3 },
        };

    /// <summary>
    /// The returned object goes into the tree, while the out parameter gives the caller the
    /// particle system, which Smithy passes on to the Smith.
    /// </summary>
    private static GameObject Sparks(out ParticleSystem sparks) =>
        new("Sparks")
        {
            new ParticleSystem
            {
                PlaysAtOnce = false,
                Bursts = [new(0, 26)],
                Duration = .1f,
                Lifetime = (.25f, .6f),
                Speed = (4, 10),
                Gravity = 16,
                Bounce = .4f,
                Color = Color.Hex(0xFFB84A),
                OtherColor = Color.Hex(0xFFF2C0),
                Size = .03f,
                Look = new Spark(),
            }.As(out sparks),
        };

    private static GameObject Sparkle(out ParticleSystem sparkle) =>
        new("Sparkle")
        {
            new ParticleSystem
            {
                // Silent until OrePour, which gets this system, plays it. Its burst has 7
                // particles against the 26 at the anvil, and they are slower, live shorter and
                // don't bounce.
                PlaysAtOnce = false,
                Bursts = [new(0, 7)],
                Duration = .1f,
                Lifetime = (.2f, .45f),
                Speed = (1.5f, 4),
                Gravity = 8,
                Color = WarmLight,
                OtherColor = Color.White,
                Size = .03f,
                Look = new Spark(),
            }.As(out sparkle),
        };
}
