using Torvik.Combat;
using Torvik.Content.Items;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>What several bosses need.</summary>
static class BossParts
{
    /// <summary>Something that glows, flies and hurts; what it still needs is its <see cref="EnemyShot"/>.</summary>
    public static GameObject Shot(string name, Model model, Color tint, Color light, out GameObject body)
    {
        body = new GameObject("Body", size: new Vector3(1.5f))
        {
            new MeshRenderer { Model = model, Tint = tint },
            new Halo { Color = light, Radius = 1.6f },
            new Trail
            {
                Width = .3f,
                Lifetime = .35f,
                Color = light.WithAlpha(.6f),
            },
        };
        return new(name, layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = .75f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer), HitEffectPool = WeaponImpacts.RamPool },
            body,
        };
    }
}
