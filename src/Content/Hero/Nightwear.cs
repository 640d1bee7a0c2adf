/*
 * Dresses the player in nightshirt and nightcap and gives both to PlayerModelSwitcher, whose
 * OnDressed plays a puff, a reward sound and a hop; it has to run after PlayerPack.AddTo, which
 * adds the DressHop used here.
 */
using Oskel;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Hero.Presence;

namespace Torvik.Content.Hero;

/// <summary>The player's nightwear, and the first growth of all: into his own boots.</summary>
internal static class Nightwear
{
    public static void AddTo(GameObject player)
    {
        var (shirt, cap) = (Cloth(Nightclothes.Nightshirt), Cloth(Nightclothes.Nightcap));
        player.Add(shirt);
        player.Add(cap);
        player.Add(
            new GameObject("Puff", at: new(0, 1.3f, 0))
            {
                new ParticleSystem
                {
                    // The burst of 26 waits for OnDressed; otherwise the player would appear in a
                    // cloud.
                    PlaysAtOnce = false,
                    Bursts = [new(0, 26)],
                    Duration = .2f,
                    Lifetime = (.35f, .8f),
                    Speed = (1.5f, 4.5f),
                    Size = (.3f, .8f),
                    Drag = 3,
                    Color = Color.Hex(0xFFF2D8).WithAlpha(.8f),
                    Shape = new Ball { Radius = 1 },
                }.As(out var puff),
                GameSounds.Reward.ToObject(out var sound),
            }
        );
        // Fetched from the player, not made here, so the DressHop must already be on it.
        var hop = player.Need<DressHop>();
        player.Add(
            new PlayerModelSwitcher
            {
                PoorModel = shirt,
                Nightcap = cap,
                OnDressed = { puff.Play, () => sound.PlaySound(), hop.Hop },
            }
        );
    }

    private static GameObject Cloth(Model model) =>
        new(model.Name)
        {
            new SkinnedRenderer { Model = model, Surface = PlayerEffects.Edge() },
        };
}
