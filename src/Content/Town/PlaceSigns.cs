using Torvik.Hud;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Town;

/// <summary>
/// Small signs that float over a place as long as it has something for the player. The remote value "sign_" and the icon's
/// name switches each kind off.
/// </summary>
public static class PlaceSigns
{
    /// <summary>Below what people say, and below all screens.</summary>
    private const int Order = -12;
    private const float Size = 62;

    /// <param name="place">The sign is a child of it.</param>
    /// <param name="height">Over the place.</param>
    public static GameObject WithSign(this GameObject place, string icon, float height, Func<bool> isDue)
    {
        var isAllowed = new BoolRemoteValue($"sign_{icon}", true);
        var sign = Image(Panels.Round(Palette.Navy))
            .Size(Size)
            .At(At.Center)
            .With<Floating>(static sign => (sign.Way, sign.Period) = (new(0, 7), 1.1f))[
            Icon(icon, Size * .68f).At(At.Center, 0, 1)
        ];
        var panel = Box().Fill().Pops().In(ScreenStates.Gameplay)[sign];
        var anchor = Box()
            .Size(Size)
            .At(At.Center)
            .With(new WorldAnchor { Target = place.Transform, Point = new(0, height, 0) })
            .With(new StaysInPicture { Owner = place.Transform, Panel = panel })[panel];
        var canvas = Canvas("Sign", Order, ScreenParts.NarrowScreen)[anchor]
            .With(new ShownWhile { Shown = sign, IsSo = () => isAllowed.Value && isDue() });
        canvas.Need<Canvas>().TakesPointer = false;
        place.Add(canvas);
        return place;
    }
}
