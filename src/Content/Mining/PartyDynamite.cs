/*
 * Builds dynamite that stands among the rocks and goes off when struck. The root carries the
 * collider and DynamiteBonus, while all that is seen before the blast hangs under one child, given
 * to the bonus as Visible. The party effect and the ticking sound sit beside that child, so
 * switching it off does not silence them.
 */
using Oskel;
using Torvik.Content.Models;
using Torvik.Content.Skills;
using Torvik.Mining;
using Torvik.Places;

namespace Torvik.Content.Mining;

/// <summary>A bundle with a bow among the rocks: one blow, and they all come to the party.</summary>
[Content]
public static class PartyDynamite
{
    /// <summary>
    /// Scales the sticks and also the place of the fuse, which keeps the fuse at their tip: .83 *
    /// 2.1 puts it about 1.74 high. The collider does not follow this size.
    /// </summary>
    private const float Size = 2.1f;

    private static readonly Color Glow = Color.Hex(0xFF7A4A);

    /// <param name="name">Unique in its cave and never changed: it is saved.</param>
    public static GameObject Bundle(string name) =>
        new(name, layer: WorldLayers.Rocks)
        {
            new SphereCollider { Radius = 1, Centre = new(0, .8f, 0) },
            new GameObject("Bundle")
            {
                new GameObject("Sticks", size: new(Size)) { new MeshRenderer { Model = CaveMachines.Dynamite } },
                new GameObject("Fuse", at: new Vector3(.13f, .83f, .05f) * Size) { Poppers.Fuse() },
                new ContactShade(),
                new FixedLight
                {
                    Color = Glow,
                    Intensity = 3,
                    Range = 7,
                },
                new Halo
                {
                    Color = Glow,
                    Brightness = .2f,
                    Radius = 2.2f,
                },
            }.As(out var bundle),
            Poppers.Party(out var party),
            Poppers.PopperTicks.ToObject(out var tick),
            new DynamiteBonus
            {
                Visible = bundle,
                ExplosionRadius = 9,
                OnLit = { () => tick.PlaySound() },
                OnExploded = { party, static () => CameraRig.Main?.Shake(4, .45f) },
            },
        };
}
