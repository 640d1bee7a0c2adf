using Torvik.Mining;
using Torvik.Places;

namespace Torvik.Content.Mining;

/// <summary>Loose pieces of ore.</summary>
[Content]
public static class OreTemplates
{
    /// <summary>
    /// The flight of the pieces: they leap up out of the rock, hang for a moment and shoot to the digger's back.
    /// </summary>
    public static FlySettings Flight =>
        Assets.Asset<FlySettings>(flight =>
        {
            flight.Duration = .75f;
            flight.PositionCurve = Curve.Smooth((0, 0), (.3f, .34f), (.55f, .5f), (1, 1));
            flight.ScaleCurve = Curve.Smooth((0, 0), (.6f, .05f), (1, 1));
            flight.ControlPointMinOffset = new(-2.2f, 4.5f, -2.2f);
            flight.ControlPointMaxOffset = new(2.2f, 7.5f, 2.2f);
        });

    [Unseen]
    public static GameObject Piece() =>
        new("Ore piece", layer: WorldLayers.Ore, tag: "Ore")
        {
            new MeshRenderer { CastsShadow = false }.As(out var renderer),
            new SphereCollider { Radius = .3f, Enabled = false }.As(out var collider),
            // The pieces are lumps, not marbles: they soon lie still, and cost nothing from then on.
            new Rigidbody
            {
                Enabled = false,
                Mass = .4f,
                AngularDrag = 4,
            }.As(out var body),
            new Trail
            {
                Enabled = false,
                Lifetime = .2f,
                Width = .13f,
            }.As(out var trail),
            new ResourceFlying
            {
                Settings = Flight,
                MeshRenderer = renderer,
                Collider = collider,
                Body = body,
                Trail = trail,
                PickupDelay = .1f,
            },
        };
}
