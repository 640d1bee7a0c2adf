using Torvik.Town;

namespace Torvik.Content.Town;

/// <summary>A ring on the ground that says: stand here, and something happens.</summary>
public static class StandingRing
{
    /// <summary>As wide as a portal, so that nobody stands in it by chance.</summary>
    public const float PortalRadius = 1.9f;

    public static GameObject Make(float radius) =>
        new("Ring", at: new(0, .05f, 0))
        {
            new Decal
            {
                Size = new(radius),
                Color = Color.Hex(0xFFF1C4).WithAlpha(.8f),
                Hole = .86f,
            },
            new Breathing(),
        };
}
