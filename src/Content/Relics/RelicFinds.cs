using Oskel;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Mining;
using Torvik.Relics;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Relics;

/// <summary>Parts of relics, as they lie in caves, and as they are shown to the player who finds one.</summary>
[Content]
public static class RelicFinds
{
    private static readonly Color Gold = Color.Hex(0xFFD77A);

    /// <summary>
    /// A part in a rock that gives in to patience. It lies there by itself: a player who takes the gems of the rock in
    /// the middle of a fight finds it afterwards.
    /// </summary>
    public static GameObject InRock(RelicRock rock, FullRelicTemplate relic)
    {
        var hoard = rock.GameObject.Parent!;
        var hidden = Buried(hoard.Name, relic, rock);
        hidden.Transform.LocalPosition = hoard.Transform.LocalPosition;
        return hidden;
    }

    /// <summary>A part under common rocks, with a light that comes through them.</summary>
    /// <param name="name">Unique in its cave: it is saved under that name that the part was found.</param>
    public static GameObject Buried(string name, FullRelicTemplate relic, RelicRock? rock = null) =>
        new(name)
        {
            new GameObject("Glow", at: new(0, .5f, 0))
            {
                new Halo
                {
                    Color = Gold,
                    Radius = 2.2f,
                    Brightness = .5f,
                },
                new FixedLight
                {
                    Color = Gold,
                    Intensity = 3,
                    Range = 6,
                },
                new ParticleSystem
                {
                    Loops = true,
                    Rate = 5,
                    Lifetime = (1, 2),
                    Speed = (.3f, .9f),
                    Gravity = -2,
                    Size = (.06f, .13f),
                    Color = Gold,
                    Shape = new Ring(.8f),
                    Look = new Puff { Added = 1 },
                },
            }.As(out var glow),
            new GameObject("Burst", at: new(0, .6f, 0)) { Burst(44, speed: 7).As(out var found) },
            new GameObject("Rest", at: new(0, .6f, 0)) { Burst(18, speed: 3).As(out var taken) },
            new RelicSpawner
            {
                FullRelic = relic,
                Glow = glow,
                Rock = rock,
                OnPlayAnim = { found.Play },
                OnObtained = { taken.Play },
            },
        };

    private static ParticleSystem Burst(int sparks, float speed) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, sparks)],
            Duration = .3f,
            Lifetime = (.5f, 1.2f),
            Speed = (speed / 3, speed),
            Gravity = 6,
            Size = (.07f, .17f),
            Color = Gold,
            Shape = new Ring(.5f),
            Look = new Puff { Added = 1 },
        };

    [InScene(MainScene.Key)]
    public static GameObject RelicShow()
    {
        var name = Text("", TextStyles.Title);
        var chime = GameSounds.UpgradeBought.ToObject(out var found);
        var take = LocalizedButton("take_it", Palette.Green).Size(220, 66);
        var screen = Canvas("Relic", CanvasLevels.Screens, NarrowScreen)[
            Box()
                .Named("Relic show")[
                    Column(2).FitContent().At(At.Top, 0, 92)[Localized("relic_found", TextStyles.Heading), name],
                    Column(12, along: .5f).FitContent().At(At.Bottom, 0, 56)[
                        Localized("relic_hint", TextStyles.Body),
                        take
                    ]
                ]
                .Fades(.4f)
                .In(ScreenStates.Relic)
                .WithKeys(take.Need<Button>())
        ]
            .With(
                new RelicShowUi
                {
                    State = ScreenStates.Relic,
                    ObtainButton = take.Need<Button>(),
                    NameText = name.Need<Label>(),
                    Sound = found,
                    Shine = new GameObject("Shine")
                    {
                        new Halo
                        {
                            Color = Gold,
                            Radius = 1.7f,
                            Brightness = .45f,
                        },
                    },
                }
            );
        screen.Add(chime);
        return screen;
    }
}
