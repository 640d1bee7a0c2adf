/*
 * Makes two small signs for the canvas of the world, one with a player's face, name and side, the
 * other with the progress of a takeover. Each has a pool that refers to its building method, takes
 * no pointer, and ends with a component that receives the parts it has to change later.
 */
using Torvik.Multiplayer;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Matches;

/// <summary>The names and sides of the others, over their heads.</summary>
[Content]
public static class NamePlates
{
    private const float FaceSize = 34;

    public static PoolData Pool => Assets.Asset<PoolData>(static pool => pool.Reference = Plate);

    /// <summary>
    /// A plate that hangs on the canvas of the world; <see cref="PlayerNamePlateUIElement.Show(PlayerFace)"/> fills it.
    /// </summary>
    public static GameObject Plate()
    {
        // The first avatar only holds the place. The component below gets Portraits.Avatar as
        // Draw, and MatchLook.SideOf as ColorOf, to find the real picture and colour.
        var face = Icon(Portraits.Avatar(0), FaceSize);
        // Without markup a name that contains tags is shown letter by letter, and can't change its
        // own size or colour.
        var name = Text("", TextStyles.Small).Tune<Label>(static label => label.HasMarkup = false);
        var side = Image(Panels.Block).Size(5, 20);
        return new GameObject("Name Plate")
        {
            new CanvasGroup { TakesPointer = false },
            new DynamicUiElement(),
        }
            .Size(10, 10)[
                Image(Panels.Plate)
                    .FitContent()
                    .At(At.Center)
                    .With<Group>(static row =>
                        (row.Flow, row.Gap, row.Padding, row.Across) = (Flow.Row, 6, (3, 1, 12, 1), 0.5f)
                    )[face, name, side]
            ]
            .With(
                new PlayerNamePlateUIElement
                {
                    Picture = face.Need<Image>(),
                    NameText = name.Need<Label>(),
                    Side = side.Need<Image>(),
                    Draw = Portraits.Avatar,
                    ColorOf = MatchLook.SideOf,
                }
            );
    }

    public static PoolData Progress => Assets.Asset<PoolData>(static pool => pool.Reference = TakeOver);

    /// <summary>A sign over a place that is being taken over.</summary>
    [Unseen]
    public static GameObject TakeOver()
    {
        // WithTrail hands out the fill, the part that TakeOverProgressWorldSpace gets as its
        // ProgressBar.
        var bar = Bar(Palette.Gold, 0).Size(92, 14).At(At.Center).WithTrail(out var fill);
        return new GameObject("Take Over")
        {
            new CanvasGroup { TakesPointer = false },
            new DynamicUiElement(),
        }
            .Size(92, 14)[Box()[bar, Icon("washing", 34).At(At.Left, -20, 0)]]
            .With(new TakeOverProgressWorldSpace { ProgressBar = fill });
    }
}
