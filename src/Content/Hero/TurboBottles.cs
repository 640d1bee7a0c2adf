/*
 * Makes what turbo mode needs in the world, on the player and on the screen. TurboStand carries a
 * dropper that takes its bottles from TurboBottlePool, and a spawner with the signs for the wait.
 * AddTo gives the player the PlayerTurboMode, which shares the TurboEnergy currency with the label
 * in Meter. Refill and Meter are two canvases of the main scene that use the same spot; IsEmpty
 * decides when Refill shows. The Build methods and Whirr supply the models and the sound.
 */
using Oskel;
using Torvik.Collectables;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Skills;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Minimap;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Turbo;
using Torvik.Ui;
using static Kits.Shape;
using static Kits.Ui;

namespace Torvik.Content.Hero;

/// <summary>The bottles by the waypoints that get the digger into a frenzy, its sparks and its meter.</summary>
[Content]
public static class TurboBottles
{
    /// <summary>The number of charges that have a light of their own on the meter.</summary>
    private const int Lights = 10;

    private static readonly ClipRecipe[] Whirrs = ClipRecipe.Siblings("turbo_whirrs", 2, Whirr);
    /// <summary>
    /// Static initialisers run from top to bottom, so this has to stay above BottleModel:
    /// BuildBottle reads it, and would find a default colour if the model were made first.
    /// </summary>
    private static readonly Color Juice = Color.Hex(0x4FD8FF);

    public static Model BottleModel { get; } = Modeller.Make(BuildBottle, Shading.Part);
    public static Model StandModel { get; } = Modeller.Make(BuildStand, Shading.Part);

    /// <summary>
    /// Reference gets the method itself and not a finished bottle, so the pool can make as many as
    /// it needs.
    /// </summary>
    public static PoolData TurboBottlePool => Assets.Asset<PoolData>(static pool => pool.Reference = TurboBottle);

    public static OskelSoundAsset TurboWhirrs => Assets.Asset<OskelSoundAsset>(sound => sound.Use(1, Whirrs));

    public static GameObject TurboBottle()
    {
        // The same collider has to be a component of the bottle and the Trigger of its
        // collectable, hence the variable.
        var trigger = new SphereCollider { Radius = 1.5f, IsTrigger = true };
        return new("Turbo Bottle", layer: WorldLayers.Collectables)
        {
            trigger,
            new TurboModeUnlockCollectable { Trigger = trigger, CollectEventDelay = .8f },
            GameSounds.Reward.ToObject(out var taken),
            new CollectableSound { Sound = taken },
            new GameObject("Model", at: new(0, 1.35f, 0))
            {
                new MeshRenderer { Model = BottleModel },
                new Hovering(),
            },
            new GameObject("Shine", at: new(0, 1.9f, 0))
            {
                new Halo { Radius = 1.3f, Color = Juice },
                new PointLight
                {
                    Color = Juice,
                    Intensity = 2.2f,
                    Range = 6,
                },
            },
        };
    }

    /// <summary>The place where a bottle stands, or will again.</summary>
    internal static GameObject TurboStand()
    {
        var stand = new GameObject("Turbo Stand") { new MeshRenderer { Model = StandModel } };
        // Most bottles stand in camps.
        var trigger = new UiTrigger { RestartOnSelected = true, RestsDuring = Unrest.Pursuit };
        // The trigger made above goes both in here and to the spawner as its Place, so the spawner
        // deals with the very spot on which the player stands.
        var place = StandingPlaces.Make(new(2.3f, 0, -.4f), radius: 1.2f, trigger);
        place.Active = false;
        // The sign starts inactive, like the standing place. Its time label comes out here because
        // the spawner below needs it as Text, next to the sign itself as CanvasHighlight.
        var empty = new GameObject("Empty", active: false) { TimeSigns.Make(stand.Transform, 1.8f, out var time) };
        stand.Add(place);
        stand.Add(empty);
        stand.Add(new CollectableDropper { CollectableAsset = TurboBottlePool, DropAsChild = true });
        stand.Add(
            new TurboModeSpawner
            {
                CanvasHighlight = empty,
                Text = time,
                Place = trigger,
                Film = Advertisements.Turbo,
            }
        );
        return stand;
    }

    /// <summary>Lets the map of a cave show the stand that it is added to.</summary>
    internal static GameObject MapMark() =>
        new("turbo_stand")
        {
            new SphereCollider { Radius = 9, IsTrigger = true },
            new MinimapDiscoverIconMarker { Discovered = new(Icons.Get("bolt")) }.As(out var marker),
            new TurboModeIcon
            {
                Marker = marker,
                Empty = new(Icons.Get("bolt")) { Color = Palette.Unlearned },
            },
        };

    internal static void AddTo(GameObject player)
    {
        // Made before the turbo mode, which takes the sparks as its Particle and plays the whirr
        // on a burst. The sparks don't play at once, so adding them to the player shows nothing
        // yet.
        player.Add(new GameObject("Frenzy", at: new(0, .3f, 0)) { Frenzy().As(out var frenzy) });
        player.Add(TurboWhirrs.ToObject(out var whirr));
        // The drain curve is flat at 0 up to 1.2 and then rises in straight lines: 1.7 gives .5,
        // 2.2 gives 1 and 3.1 gives 1.5.
        var turbo = new PlayerTurboMode
        {
            EnergyCurrency = Currencies.TurboEnergy,
            Breath = Habits.Breath,
            // The frenzy allows a breath, but no walk.
            DrainCurve = Curve.Linear((0, 0), (1.2f, 0), (2.2f, 1), (4, 2)),
            Particle = frenzy,
            OnBurst = { () => whirr.PlaySound() },
        };
        player.Add(turbo);
    }

    /// <summary>
    /// Stands in the meter's place while there is nothing to burn. It says when the next bottles come, and offers a
    /// film to players who can't wait.
    /// </summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Refill()
    {
        var left = Text("", TextStyles.Number);
        var caption = Text("", TextStyles.Button).Fill((6, 2, 6, 6));
        // The click gets no action of its own here; the button's work lies with the
        // TurboModeAdButton added next, which also gets the caption as its Label.
        var watch = Image(Panels.Button(Palette.Purple)).OnClick(null).Size(108, 46)[caption].With(new CanvasGroup());
        watch.Add(
            new TurboModeAdButton
            {
                VideoConfig = Advertisements.Turbo,
                Label = caption.Need<Label>(),
                OnSuccess = { static () => InfoMessage.Show("turbo_back") },
            }
        );
        // The middle lies at 86 + 108 / 2 = 140 across, the same as the meter's 104 + 72 / 2, and
        // both start 108 down, so the two discs cover each other. Move both together. Inside, the
        // time has the 26 units between the disc's end at 72 and the button's top at 144 - 46 =
        // 98.
        var panel = Box()
            .Size(108, 144)
            .At(At.TopLeft, 86, 108)[
                Icon(Panels.MapDisc, 72).At(At.Top),
                Icon("bolt", 42).At(At.Top, 0, 12).Tune<Image>(static bolt => bolt.Color = Palette.Unlearned),
                Text("", TextStyles.Number).At(At.Top, 22, 44).With<TurboModeAddValueText>(),
                left.At(At.Top, 0, 72),
                watch.At(At.Bottom)
            ]
            .Pops()
            .WithItsScreen()
            .Hidden();
        panel.Add(new TurboModeAdPanel { TimeLeft = left.Need<Label>() });
        // Two movements are nested: the outer box slides in and out with the gameplay screen
        // state, while the panel in it pops up and goes by IsEmpty. The panel starts hidden, so it
        // doesn't flash up before the first check.
        return Canvas("Turbo Refill", order: 5, ScreenParts.NarrowScreen)[
            Box().With<SafeArea>()[
                Box()
                    .Slides(-190, 0)
                    .In(ScreenStates.Gameplay)[panel]
                    .With(new ShownWhile { Shown = panel, IsSo = IsEmpty })
            ]
        ];
    }

    /// <summary>
    /// All conditions have to hold. The pattern also fails when there is no player or no Turbo, so
    /// that counts as not empty. Once the time left reaches zero the panel goes, even if the meter
    /// is still at 0.
    /// </summary>
    private static bool IsEmpty() =>
        CaveTrigger.IsPlayerInCave
        && !MultiplayerGame.IsUnderWay
        && PlayerFacade.Instance is { Turbo: { IsUnlocked: true, Durability: 0, Value: 0 } }
        && TurboModeSpawner.TimeLeft > TimeSpan.Zero;

    /// <summary>The meter beside the power-up, under the hero's plate.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Meter()
    {
        var circle = Light(Panels.Disc, 62, Juice).Tune<Image>(image => (image.Fill, image.Amount) = (Fill.Radial, 0));
        var glow = Light(Panels.Glow, 170, Juice).At(At.Top, 0, -48);
        var charges = Text("", TextStyles.Number);
        // The order matters: the same array fills the arc from left to right and becomes the
        // label's Icons, so index 0 is the leftmost light in both.
        var lights = Enumerable.Range(0, Lights).Select(ChargeLight).ToArray();
        var bolt = Icon("bolt", 42);
        // The parts share the middle of the 72 wide disc: the circle of 62 starts 5 down, the bolt
        // of 42 starts 15 down, and the box of size 0 sits at 36, so that the lights are placed
        // around that point. A new disc size changes all three.
        var place = Box()
            .Size(72, 102)
            .At(At.TopLeft, 104, 108)[
                glow,
                Icon(Panels.MapDisc, 72).At(At.Top),
                circle.At(At.Top, 0, 5),
                bolt.At(At.Top, 0, 15),
                Box().Size(0).At(At.Top, 0, 36)[lights],
                charges.At(At.Bottom)
            ]
            .With(
                new TurboModeEnergyLabel
                {
                    CurrencyNode = Currencies.TurboEnergy,
                    Icons = [.. lights.Select(static light => light.Need<Image>())],
                    EnergyAmountText = charges.Need<Label>(),
                    IconObject = bolt,
                }
            )
            .Pops()
            .Tune<UiAnimScalable>(anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        var canvas = Canvas("Turbo", order: 5, ScreenParts.NarrowScreen)[
            Box().With<SafeArea>()[
                Box()
                    .Slides(-190, 0)
                    .In(ScreenStates.Gameplay)[place]
                    .With(
                        new TurboView
                        {
                            Circle = circle.Need<Image>(),
                            Glow = glow,
                            Anim = place.Need<UiAnimScalable>(),
                        }
                    )
            ]
        ];
        // The meter has nothing to press, so presses go through to what lies beneath. The refill
        // canvas keeps the pointer for its button.
        canvas.Need<Canvas>().TakesPointer = false;
        return canvas;
    }

    /// <summary>The light of one of the first charges, from left to right below the meter.</summary>
    private static GameObject ChargeLight(int number)
    {
        // SinCos gives the sine first. The angles go from 190 to 350 degrees in steps of about
        // 17.8, so light 0 lies 42.3 left of the middle and light 9 as far to the right. Lights
        // has to be at least 2, as a single one would divide zero by zero.
        var (up, right) = MathF.SinCos((190 + 160f * number / (Lights - 1)) * MathF.PI / 180);
        return Icon("bolt", 15).At(At.Center, right * 43, up * 43).Center();
    }

    /// <summary>
    /// At a rate of 70 and a lifetime of .55 at most, about 39 sparks live at once, so MaxCount
    /// leaves room to spare.
    /// </summary>
    private static ParticleSystem Frenzy() =>
        new()
        {
            PlaysAtOnce = false,
            Loops = true,
            Rate = 70,
            Shape = new Ring(.9f),
            Lifetime = (.25f, .55f),
            Speed = (.3f, 1.2f),
            Gravity = -14,
            Size = (.06f, .13f),
            Color = Juice,
            OtherColor = Color.White,
            Look = new Spark(),
            MaxCount = 80,
        };

    private static Geometry BuildBottle()
    {
        // Each pair is a radius and a height. The profile starts at radius 0, which closes the
        // bottom, but ends open at the neck; the stopper added next reaches from .56 into the neck
        // and closes it.
        var bottle = Lathe(10, Juice, (0, 0), (.2f, 0), (.24f, .08f), (.24f, .34f), (.1f, .5f), (.08f, .58f)).Glow(.5f);
        bottle.Add(Lathe(8, Paints.Wood, (.07f, .56f), (.09f, .68f), (0, .69f)));
        // The label: a bolt.
        var bolt = Extrude(
            .04f,
            .005f,
            Paints.Gold,
            new(.02f, .15f),
            new(-.1f, -.02f),
            new(-.01f, -.02f),
            new(-.04f, -.16f),
            new(.1f, .03f),
            new(.01f, .03f)
        );
        // The label sits at .24, the radius of the bottle's straight side between heights .08 and
        // .34. Scaling comes last so that glass, stopper and label grow together.
        return bottle.Add(bolt.Glow(.7f), 0, .22f, .24f).Scale(1.15f);
    }

    /// <summary>A plain stand, so that players see what stands on it.</summary>
    private static Geometry BuildStand() =>
        Lathe(9, Paints.RockLow, (.46f, 0), (.4f, .14f), (.3f, .2f), (.28f, .3f))
            .Add(Lathe(9, Paints.Iron, (.28f, .3f), (.42f, .34f), (.42f, .42f), (.36f, .44f), (0, .44f)));

    /// <summary>
    /// The notes are the same for every seed, which only goes to the SoundSketch.
    /// </summary>
    private static float[] Whirr(int seed)
    {
        var sound = new SoundSketch(1.3f, seed);
        // Eight bells climb in whole tones, from 392 over 440 to about 880, and the last starts at
        // .315 seconds. The 12f matters: with a whole 12 the division would drop the fraction and
        // most notes would be alike.
        for (var i = 0; i < 8; i++)
            sound.Bell(.15f, 392 * MathF.Pow(2, i * 2 / 12f), fade: .2f, at: i * .045f);
        return sound
            .Tone(.4f, (180, 920), fade: .6f, glide: .25f, attack: .05f)
            .Swish(.5f, (600, 4200), seconds: .6f)
            .Finish(-17, 120);
    }
}
