using Torvik.Cameras;
using Torvik.Content.Halls;

namespace Torvik.Content.Matches;

/// <summary>Virtual cameras of a match. Each shows its view while its priority is above those of all others.</summary>
internal static class MatchViews
{
    public const string OverviewName = "Overview";

    /// <summary>The whole place at once, for the seconds in which everybody wonders where they are.</summary>
    /// <param name="width">The width of what has to be seen, in world units.</param>
    /// <param name="north">How far north of the place's middle the middle of the picture lies.</param>
    public static GameObject Overview(float width, float north = 0)
    {
        const float Pitch = 52;
        const float Fov = 32;
        const float Shape = 16 / 9f;

        var distance = width / 2 / Shape / MathF.Tan(Fov / 2 * MathF.PI / 180);
        var (sine, cosine) = MathF.SinCos(Pitch * MathF.PI / 180);
        return new(OverviewName, new Vector3(0, sine, -cosine) * distance + new Vector3(0, 0, north), new(Pitch, 0, 0))
        {
            new VirtualCamera
            {
                Priority = -1,
                Fov = Fov,
                Far = distance * 2,
                Blend = 1.6f,
            },
        };
    }

    /// <summary>
    /// The view while the player plays: from a little farther away than in caves, since he wants to know what comes.
    /// </summary>
    /// <param name="follows">The part of the player's steps by which the picture moves. The middle stays in sight.</param>
    public static GameObject Play(Vector2 follows) => View(new(200), middle: 0, ahead: 0, follows);

    /// <summary>
    /// The same view for the part of a place further north, where the picture runs ahead of the player: the bars at its
    /// upper edge would hide enemies who come from there. Add it before the other one.
    /// </summary>
    public static GameObject PlayAhead(float from, Vector2 follows)
    {
        const float Depth = 100;
        const float Ahead = 1.15f;

        // At the border both views show the same.
        var ahead = Depth / 2 * (Ahead - 1) - from * (1 - follows.Y);
        return View(new(200, Depth), from + Depth / 2, ahead, follows with { Y = Ahead });
    }

    private static GameObject View(Vector2 size, float middle, float ahead, Vector2 follows) =>
        new("View", at: new(0, 0, middle))
        {
            new ViewAhead
            {
                Size = size,
                Way = new(0, 0, ahead),
                Follows = follows,
                Screens = [ScreenStates.MatchTools, ScreenStates.Temps],
                Distance = 43,
                Pitch = 50,
            },
        };

    public static GameObject Eye(string name, Vector3 from, Vector3 to, out VirtualCamera eye)
    {
        var view = HallReveal.Shot(from, to);
        view.Name = name;
        eye = view.Need<VirtualCamera>();
        return view;
    }
}
