/*
 * Sets up three level tracks, the orb that stands for experience, and the level plate of the main
 * scene. Main and Season are tied both ways: Main names Season as its companion, and Season takes
 * Main's experience table, so a change to that table moves both. Plate builds its widgets first
 * and then hands the same instances to the label and the container, which is how those scripts
 * reach what they drive. The burst from Shine does not play by itself and is given to the
 * container too.
 */
using Oskel;
using Torvik.Collectables;
using Torvik.Content.Models;
using Torvik.Content.Pass;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Levels;
using Torvik.Manipulators;
using static Kits.Ui;

namespace Torvik.Content.Economy;

/// <summary>Levels that rise by experience, and what is seen of them.</summary>
[Content]
public static class LevelNodes
{
    /// <summary>The colour of experience.</summary>
    public static readonly Color Violet = Color.Hex(0xB06BFF);

    /// <summary>The player's own level. Every sale is experience.</summary>
    public static LevelNode Main =>
        Assets.Asset<LevelNode>(level =>
        {
            level.Id = "main";
            level.Icon = "star";
            // Season's own set-up reads Main.ExpPerLevel, so naming Season directly here would
            // make the two nodes ask for each other while being configured. The lambda puts the
            // lookup off until the companion is wanted.
            level.Companion = static () => Season;
            // csharpier-ignore
            level.ExpPerLevel = new("main_level_experience",
                150, 250, 400, 600, 900, 1300, 1900, 2700, 3800, 5300, 7300, 10000, 13500, 18000, 24000, 31000,
                40000, 51000, 65000);
        });

    /// <summary>The level of the season: it rises with the player's own, and begins anew with each season.</summary>
    public static LevelNode Season =>
        Assets.Asset<LevelNode>(level =>
        {
            (level.Id, level.Icon, level.ExpPerLevel) = ("season", "star", Main.ExpPerLevel);
            // Read when called, so the answer follows the lease as it stands then, not as it was
            // at set-up.
            level.HasMore = static () => PassSeasons.FirstLease.HasMore;
        });

    /// <summary>The level of the nights on the market: matches raise it.</summary>
    public static LevelNode NightShift =>
        Assets.Asset<LevelNode>(level =>
            (level.Id, level.Icon, level.ExpPerLevel) = (
                "night_shift",
                "moon",
                new("night_shift_level_experience", 60, 80)
            )
        );

    public static PoolData Orbs => Assets.Asset<PoolData>(pool => pool.Reference = Orb);

    /// <summary>
    /// Halo and trail must come before PassExpOrb in the list, since their out variables are filled
    /// as the initialiser runs from top to bottom. The trail starts switched off, and PassExpOrb is
    /// given the reference to it.
    /// </summary>
    [Unseen]
    public static GameObject Orb() =>
        new("Experience")
        {
            new GameObject("Star")
            {
                new MeshRenderer { Model = Prizes.Star },
                new Hovering { Speed = 200 },
            },
            new Halo
            {
                Color = Violet,
                Brightness = .22f,
                Radius = .6f,
            }.As(out var glow),
            new Trail
            {
                Enabled = false,
                Lifetime = .22f,
                Width = .16f,
                Color = Violet.WithAlpha(.6f),
            }.As(out var trail),
            new PassExpOrb
            {
                Trail = trail,
                Glow = glow,
                Colors = (Violet, Color.Hex(0xFF8BE0)),
                Reach = 1.7f,
            },
        };

    /// <summary>A plate below the health bar: a star with the level, and how far the next one is.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Plate()
    {
        var fill = Image(Panels.Bar(Violet)).Fill(2).Tune<Image>(image => image.Fill = Fill.FromLeft);
        var number = Text("1", TextStyles.Small);
        var badge = Box().Size(38, 38).At(At.TopLeft, 114, 68).Center()[
            Icon("star", 38).Fill(),
            number.Fill((0, 3, 0, 0))
        ];
        // One short swell from 1.18 times the size, neither looping nor enabled at the start. The
        // instance put on the badge must be the one given to the container as Badge, or the
        // container would hold a scaler that is not on the badge.
        var swelling = new Scaler
        {
            Enabled = false,
            Mode = Scaler.ScaleMode.Normal,
            Loop = false,
            Duration = .16f,
            StartScale = new(1.18f),
        };
        var bar = Image(Panels.Track).Size(150, 16).At(At.TopLeft, 134, 81)[fill];
        var label = new LevelLabel
        {
            Node = Main,
            FillImage = fill.Need<Image>(),
            LevelText = number.Need<Label>(),
        };
        // The sounds and the shine are made inside this list and caught in variables that the
        // container uses, so the container has to stay after them.
        return new GameObject("Level")
        {
            new Canvas
            {
                Order = 5,
                TakesPointer = false,
                Reference = new(ScreenParts.NarrowScreen, 720),
            },
            GameSounds.ExperienceTick.ToObject(out var tick).With(new RisingPitch { Pause = .4f }),
            GameSounds.LevelUp.ToObject(out var levelUp),
            new GameObject("Shine") { Shine().As(out var shine) },
            new MainLevelLabelContainer
            {
                Label = label,
                Badge = swelling,
                ExpSound = tick,
                LevelUpSound = levelUp,
                LevelUpParticle = shine,
            },
        }[
            Box().With<SafeArea>()[
                Box()
                    .Slides(-90, 0)
                    .In(ScreenStates.Gameplay, ScreenStates.Shop, ScreenStates.Blacksmith)[bar, badge.With(swelling)]
                    .With(label)
            ]
        ];
    }

    /// <summary>
    /// 34 particles three times, at 0, .12 and .24, make 102. The shortest lifetime is .6, so the
    /// first are still alive when the last appear, and MaxCount needs to be at least 102 to hold
    /// them.
    /// </summary>
    private static ParticleSystem Shine() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 34, Times: 3, Every: .12f)],
            Duration = .5f,
            Shape = new Ring(1),
            Lifetime = (.6f, 1.2f),
            Speed = (.5f, 2),
            Gravity = -9,
            Size = (.06f, .13f),
            Color = Violet,
            OtherColor = Color.Hex(0xFFF2C0),
            Look = new Puff { Added = 1 },
            MaxCount = 110,
        };
}
