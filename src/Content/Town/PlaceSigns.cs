using Torvik.Conditions;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Town;

/// <summary>
/// Small signs that float over a place as long as it has something for the player, and he is near. The remote value
/// "sign_" and the icon's name switches each kind off.
/// </summary>
public static class PlaceSigns
{
    /// <summary>Below the words that people say, and below all screens.</summary>
    private const int Order = -12;
    private const float Size = 62;

    /// <summary>
    /// World units from which signs are seen: across the square. Signs of everything in the picture would say nothing.
    /// </summary>
    private const float Surroundings = 17;

    /// <param name="place">The parent of the sign.</param>
    /// <param name="height">The height of the sign over the place.</param>
    /// <param name="seenFrom">The distance at which the player sees it.</param>
    public static GameObject WithSign(
        this GameObject place,
        string icon,
        float height,
        Func<bool> isDue,
        float seenFrom = Surroundings
    )
    {
        var isAllowed = new BoolRemoteValue($"sign_{icon}", true);
        var sign = Image(Panels.Round(Palette.Navy))
            .Size(Size)
            .At(At.Center)
            .With<Floating>(static sign => (sign.Way, sign.Period) = (new(0, 7), 1.1f))
            .Pops()
            .WithItsScreen()[Icon(icon, Size * .68f).At(At.Center, 0, 1)];
        var panel = Box().Fill().Pops().In(ScreenStates.Gameplay)[sign];
        var anchor = Box()
            .Size(Size)
            .At(At.Center)
            .With(new WorldAnchor { Target = place.Transform, Point = new(0, height, 0) })
            .With(new StaysInPicture { Owner = place.Transform, Panel = panel })[panel];
        var canvas = Canvas("Sign", Order, ScreenParts.NarrowScreen)[anchor]
            .With(new ShownWhile { Shown = sign, IsSo = () => isAllowed.Value && IsPlayerNear() && isDue() });
        canvas.Need<Canvas>().TakesPointer = false;
        place.Add(canvas);
        return place;

        bool IsPlayerNear() =>
            PlayerFacade.Instance is not { } player
            || Vectors.FlatDistance(player.Transform.Position, place.Transform.Position) < seenFrom;
    }
}
