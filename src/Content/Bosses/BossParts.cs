using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Items;
using Torvik.Content.Town;
using Torvik.Enemies;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>Parts that several bosses need.</summary>
internal static class BossParts
{
    /// <summary>
    /// In the second round, skills and gear strike so hard that a boss would fall before it has shown what it can do.
    /// </summary>
    private const float HardHealth = 2;

    public static void SetNumbers(this EnemyTemplate boss, PoolData pool, int health, int damage) =>
        (boss.Pool, boss.Health, boss.Damage, boss.HardHealth) = (pool, health, damage, HardHealth);

    /// <summary>The speech bubble of the boss.</summary>
    /// <param name="height">The height of the bubble's foot above the boss's.</param>
    /// <param name="lines">The keys of its lines.</param>
    public static GameObject Voice(
        Transform boss,
        VoiceCharacter character,
        float height,
        out BossVoice voice,
        params string[] lines
    )
    {
        var source = new AudioSource { SpatialBlend = .5f, MinDistance = 20 };
        var mouth = Townsfolk.Bubble(boss, out var bubble, height);
        voice = new()
        {
            Bubble = bubble,
            Source = source,
            Lines = [.. lines.Select(line => Townsfolk.Line(line, character))],
        };
        mouth.Add(source);
        mouth.Add(voice);
        return mouth;
    }

    /// <summary>Slows time down for a moment: the last blow is worth a look.</summary>
    public static void LetItSink() => TimeSlower.Play(target: .4f, interval: .02f, step: .3f, hold: .5f, lowest: .25f);

    /// <summary>
    /// Allows the attack only while the boss has more than half of its health. Then a worse one takes its place.
    /// </summary>
    public static T Early<T>(this T attack)
        where T : SpecialAttack
    {
        attack.HealthAbove = .5f;
        return attack;
    }

    /// <summary>Allows the attack only once half of the boss's health is gone.</summary>
    public static T Late<T>(this T attack)
        where T : SpecialAttack
    {
        attack.HealthBelow = .5f;
        return attack;
    }

    /// <summary>Something that glows, flies and hurts; what it still needs is its <see cref="EnemyShot"/>.</summary>
    /// <param name="radius">Half a lane minus the player's girth.</param>
    public static GameObject Shot(
        string name,
        Model model,
        Color tint,
        Color light,
        out GameObject body,
        float radius = .75f
    )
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
        return Shot(name, body, radius);
    }

    /// <param name="body">The part of the shot that is seen while it flies.</param>
    /// <param name="radius">Half a lane minus the player's girth.</param>
    public static GameObject Shot(string name, GameObject body, float radius) =>
        new(name, layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = radius, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer), HitEffectPool = WeaponImpacts.RamPool },
            body,
        };
}
