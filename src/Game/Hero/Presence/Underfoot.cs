/*
 * A patch at the character's place decides first, then the collider that a short ray down meets;
 * without either, it is stone.
 */
namespace Torvik.Hero.Presence;

/// <summary>Finds out what kind of ground is under a character.</summary>
public static class Underfoot
{
    private const float KneeHeight = 1;

    public static Footing Of(Transform body)
    {
        var place = body.Position;
        if (FootingPatch.At(place) is { } patch)
            return patch;

        // Without its own layer, the ray can't stop at the body itself.
        var others = Layers.All & ~Layers.Mask(body.GameObject.Layer);
        var knee = place + Vector3.UnitY * KneeHeight;
        // Starting 1 above the place, it ends 1 below it.
        var ground = Game.Current.Physics.Ray(knee, -Vector3.UnitY, KneeHeight * 2, others);
        return ground?.Collider.GetInParents<IFooting>()?.At(place) ?? Footing.Stone;
    }
}
