using Oskel;
using Torvik.Bosses;
using Torvik.Content.Clips;
using Torvik.Content.Doors;
using Torvik.Content.Models;
using Torvik.Content.Skills;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Hero.Healing;
using Torvik.Ui;
using static Kits.Shape;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Hero;

/// <summary>Nurse Nettle's tea: the flask that the digger carries, and its button.</summary>
[Content]
public static class HealingTea
{
    private const float Size = 84;

    /// <summary>The distance from the cup's usual place to where the window of a stall leaves it free.</summary>
    private const float BesideStall = -292;

    public static Model CupModel { get; } = Modeller.Make(BuildCup, Shading.Part);

    /// <summary>
    /// The next cup comes so late that a player who only stands and drinks seldom beats the first guard.
    /// </summary>
    public static PotionUsageConfig Usage => Assets.Asset<PotionUsageConfig>(static usage => usage.UseCooldown = 20);

    /// <summary>Gives the digger the flask.</summary>
    internal static void AddTo(GameObject player)
    {
        var relief = NurseTent.Relief();
        var animator = player.Need<Animator>();
        player.Add(new SkinnedRenderer { Model = CupModel });
        player.Add(new Belongings { PutAway = [CupModel.Name] });
        player.Add(new GameObject("Relief", at: new(0, 1, 0)) { relief });
        player.Add(GameSounds.Potion.ToObject(out var gulp));
        player.Add(
            new TeaFlask
            {
                Config = Usage,
                Patience = Habits.CupRest,
                OnDrunk = { relief.Play, gulp.PlaySound, () => animator.Fire(PlayerAnimatorHashes.Sip) },
            }
        );
    }

    internal static void TakeCup(Animator animator)
    {
        CarriedRune.PutAway(animator);
        animator.Need<Belongings>().ShowThing(CupModel.Name);
    }

    internal static void PutCupAway(Animator animator)
    {
        animator.Need<Belongings>().HideThing(CupModel.Name);
        CarriedRune.TakeOut(animator);
    }

    /// <summary>The button. It lies over the way home, for the thumb that is free.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Button() => Cup(ScreenStates.Healer);

    /// <param name="shop">The screen of a stall that sells tea. Null where nobody does.</param>
    internal static GameObject Cup(UiAnimState? shop)
    {
        var hint = Box().Fill()[
            Light(Panels.Glow, Size * 2.3f, Palette.Ready).At(At.Center).With<Pulsing>(glow => glow.Period = .7f),
            Icon("down", 52).At(At.Top, 0, -58).With<Floating>(arrow => (arrow.Way, arrow.Period) = (new(0, 9), .7f))
        ];
        var full = Icon("tea", Size * .72f).At(At.Center, 0, 1);
        var empty = Box().Fill()[
            Icon("tea", Size * .72f).At(At.Center, 0, 1).Tune<Image>(cup => cup.Color = Palette.Unlearned),
            Icon("plus", 34).At(At.Center)
        ];
        var shade = CoolDown(Size - 8, 0).At(At.Center, 0, 1);
        var seconds = Text("", TextStyles.Title).Fill((0, 0, 0, 4));
        var count = Text("", TextStyles.Number);
        var button = Image(Panels.Round(Palette.Green)).Fill().OnClick(null)[
            full,
            empty,
            shade,
            seconds,
            KeySign(
                    Badge("Q", Palette.Navy).Size(26, 24).With(new KeyLetter { Key = Key.Q }),
                    Icon("pad_left_button", 32)
                )
                .At(At.TopLeft, -2, -2),
            Image(Panels.Badge(Palette.Navy)).Size(40, 28).At(At.BottomRight, -6, -4)[count.Fill((4, 0, 4, 2))]
        ];
        var place = Box()
            .Size(Size)
            .At(At.BottomRight, 178, 150)
            .Center()
            .Named("Tea")[hint, button]
            .With(new HealPotionButtonHint { Hint = hint })
            .Pops()
            .Tune<UiAnimScalable>(anim =>
                (anim.StartAction, anim.ToggleRaycast) = (UiAnimScalable.StartState.Hidden, true)
            );
        button.Add(
            new HealButtonController
            {
                HealerViewState = shop,
                Anim = place.Need<UiAnimScalable>(),
                FullPotionImage = full,
                EmptyPotionImage = empty,
                CountText = count.Need<Label>(),
                CooldownImage = shade.Need<Image>(),
                CooldownText = seconds.Need<Label>(),
            }
        );
        UiAnimState[] stalls = [ScreenStates.MatchTools, ScreenStates.Temps];
        return Canvas("Healing Tea", 1, NarrowScreen)[
            Box().With<SafeArea>()[
                Box().KeepSides()[
                    Box().Slides(0, -330).In([ScreenStates.Gameplay, .. stalls])[
                        Box().Fill().With(new AboveBanner { RoomBeside = AdLayer.RoomForBanner })[
                            // A mirrored window stands on the other side, and leaves the cup free where it is.
                            Box().StepsAside(BesideStall, stalls).With<NotFromRight>()[SeenThrough(place)]
                        ]
                    ]
                ]
            ]
        ];
    }

    /// <summary>
    /// A cup of enamelled tin, upright when <see cref="DiggerClips.Drink"/> has it in front of the mouth.
    /// </summary>
    private static Geometry BuildCup()
    {
        var enamel = Color.Hex(0xF4F1EC);
        var cup = Lathe(10, enamel, (0, -.1f), (.1f, -.1f), (.115f, .09f), (.095f, .09f), (.09f, .05f), (0, .05f));
        cup.Add(Lathe(10, Color.Hex(0x3F6FB0), (.114f, .085f), (.125f, .1f), (.1f, .1f)));
        return Digger.Figure.InLeftHand(cup.Move(-.1f, .02f, .08f));
    }
}
