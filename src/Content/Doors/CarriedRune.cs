using Torvik.Caves;
using Torvik.Content.Models;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Hud;
using static Kits.Ui;

namespace Torvik.Content.Doors;

/// <summary>
/// The rune of a door that is still shut: in the digger's hand, and under his health, beside the frenzy.
/// </summary>
[Content]
public static class CarriedRune
{
    internal static void AddTo(GameObject player)
    {
        var stone = new GameObject("Stone", turn: new(-75, 0, 0), size: new(.001f), active: false)
        {
            new MeshRenderer { Model = DoorFaces.Rune }.As(out var face),
            new Halo { Brightness = .24f, Radius = .9f }.As(out var shine),
        };
        player.Add(
            new GameObject("Rune", size: new(1.9f))
            {
                new OnBone { Joint = J.HandL, Place = new(0, -.2f, .1f) },
                stone,
                new RuneHandAnchor
                {
                    Stone = stone.Transform,
                    Face = face,
                    Shine = shine,
                },
            }
        );
    }

    internal static void PutAway(Animator player) => FreeHand(player, true);

    internal static void TakeOut(Animator player) => FreeHand(player, false);

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Sign()
    {
        var shine = Light(Panels.Glow, 104, Color.White).At(At.Center);
        var floor = Text("", TextStyles.Small);
        var sign = Box().Size(64).At(At.TopLeft, 188, 112).With(new CanvasGroup { Alpha = 0, TakesPointer = false })[
            shine,
            Icon(Panels.MapDisc, 72).At(At.Center),
            Icon("rune", 48).At(At.Center),
            Image(Panels.Badge(Palette.Blue)).Size(30, 28).At(At.BottomRight, -8, -8)[floor.Fill((2, 0, 2, 2))]
        ];
        // Below what people say, which would be hard to read through it.
        var canvas = Canvas("Carried Rune", Townsfolk.BubbleOrder - 1, ScreenParts.NarrowScreen)[
            Box().With<SafeArea>()[Box().Slides(-90, 0).In(ScreenStates.Gameplay)[sign]]
        ];
        canvas.Need<Canvas>().TakesPointer = false;
        return canvas.With(
            new RuneUiAnchor
            {
                Sign = sign.Need<CanvasGroup>(),
                Shine = shine.Need<Image>(),
                Floor = floor.Need<Label>(),
            }
        );
    }

    /// <summary>
    /// Looks among inactive objects, too: a player who is taken out of the scene as he drinks stops drinking. In a
    /// match nobody carries a rune.
    /// </summary>
    private static void FreeHand(Animator player, bool isFree) =>
        player.GetInChildren<RuneHandAnchor>(inactive: true)?.FreeHand(isFree);
}
