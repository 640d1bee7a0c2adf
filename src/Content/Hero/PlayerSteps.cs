/*
 * Gives the player a step sound and a particle system for different grounds, and hands them to
 * PlayerMovementSounds and PlayerDust, which look them up by Footing. The helpers do two things in
 * one call: they hang a new object on the player and return the part that is to be played. So the
 * tables in AddTo can be written as plain lists, yet each entry also changes the player. A new
 * ground needs an entry in the sounds and, if it throws up something of its own, one in the dust.
 */
using Oskel;
using Torvik.Content.Sounds;
using Torvik.Hero.Presence;

namespace Torvik.Content.Hero;

/// <summary>The sounds of the digger's boots on each ground, and what they kick up there.</summary>
internal static class PlayerSteps
{
    private static readonly Color Dust = Color.Hex(0xB9A08C);
    private static readonly Color Snow = Color.Hex(0xF2F8FF);

    public static void AddTo(GameObject player)
    {
        // Stone has its own field and is not in the table. The helper calls run while the
        // component is being filled, so all the sounds are on the player before
        // PlayerMovementSounds is added.
        player.Add(
            new PlayerMovementSounds
            {
                WalkingStone = Sound(player, GameSounds.StepOnStone),
                OtherGround =
                {
                    [Footing.Gravel] = Sound(player, GameSounds.StepOnGravel),
                    [Footing.Grass] = Sound(player, GameSounds.StepOnGrass),
                    [Footing.Water] = Sound(player, GameSounds.StepInWater),
                    [Footing.Wood] = Sound(player, GameSounds.StepOnWood),
                    [Footing.Snow] = Sound(player, GameSounds.StepOnSnow),
                    [Footing.Metal] = Sound(player, GameSounds.StepOnMetal),
                    [Footing.Carpet] = Sound(player, GameSounds.StepOnCarpet),
                    [Footing.Paper] = Sound(player, GameSounds.StepOnPaper),
                },
            }
        );
        // Metal is listed with null, while gravel, wood and carpet have no entry; PlayerDust can
        // tell the two apart, so don't drop the null as needless. Size 1.6 turns the .05 to .09 of
        // loose bits into blades of .08 to .144.
        player.Add(
            new PlayerDust
            {
                Dust = Cloud(player, Dust.WithAlpha(.5f)),
                OtherGround =
                {
                    [Footing.Grass] = Bits(player, Color.Hex(0x6FA03C), Color.Hex(0xA8C95A), size: 1.6f),
                    [Footing.Snow] = Cloud(player, Snow.WithAlpha(.6f)),
                    [Footing.Paper] = Letters(player),
                    [Footing.Water] = Drops(player),
                    [Footing.Metal] = null,
                },
            }
        );
    }

    /// <summary>
    /// Makes a new source for each call, so no two grounds share one. All have the same volume,
    /// pitch range and reach, which keeps a change of ground from sounding louder or nearer.
    /// </summary>
    private static OskelSoundSourceCompatibilityWrapper Sound(GameObject player, OskelSoundAsset asset)
    {
        player.Add(asset.ToObject(out var step, volume: .8f, pitchDeviation: .08f, Players.Earshot));
        return step;
    }

    /// <summary>
    /// Dust and snow differ only in colour. Like the other systems here it has neither Rate nor
    /// Bursts, so it sets how a puff looks but not how many come. Gravity below zero lets the puffs
    /// rise while they grow from half to one and a half times their size.
    /// </summary>
    private static ParticleSystem Cloud(GameObject player, Color color) =>
        AtHeels(
            player,
            new ParticleSystem
            {
                PlaysAtOnce = false,
                Shape = new Ring(.25f),
                Lifetime = (.35f, .7f),
                Speed = (.3f, 1),
                Size = (.2f, .42f),
                SizeOverLife = static age => .5f + age,
                Gravity = -1.2f,
                Drag = 2,
                Color = color,
                MaxCount = 40,
            }
        );

    /// <summary>Blades of grass, or other things that lie about loosely.</summary>
    private static ParticleSystem Bits(GameObject player, Color color, Color otherColor, float size = 1) =>
        AtHeels(
            player,
            new ParticleSystem
            {
                PlaysAtOnce = false,
                Shape = new Cone(50, .2f),
                Lifetime = (.3f, .6f),
                Speed = (1.4f, 3.2f),
                Size = (.05f * size, .09f * size),
                Gravity = 9,
                Drag = 1.5f,
                Spin = (-400, 400),
                Color = color,
                OtherColor = otherColor,
                Look = new Shard(),
                MaxCount = 24,
            }
        );

    /// <summary>Letters that whirl up when the digger wades through a drift of them.</summary>
    private static ParticleSystem Letters(GameObject player) =>
        AtHeels(
            player,
            new ParticleSystem
            {
                PlaysAtOnce = false,
                Shape = new Cone(60, .5f),
                Lifetime = (.6f, 1.1f),
                Speed = (3.5f, 6),
                Drag = 2.4f,
                Size = (.17f, .27f),
                Gravity = 6,
                Spin = (-500, 500),
                Color = Color.Hex(0xFBF3E0),
                OtherColor = Color.Hex(0xCFE0E8),
                Look = new Shard { Glow = .3f },
                MaxCount = 40,
            },
            height: 1.3f
        );

    /// <summary>
    /// No drag here, unlike the dust, grass and letters: drops fly out freely and the strong
    /// gravity brings them down.
    /// </summary>
    private static ParticleSystem Drops(GameObject player) =>
        AtHeels(
            player,
            new ParticleSystem
            {
                PlaysAtOnce = false,
                Shape = new Cone(45, .3f),
                Lifetime = (.3f, .55f),
                Speed = (2, 4.2f),
                Size = (.05f, .11f),
                Gravity = 14,
                Color = Color.Hex(0xBFEBFF).WithAlpha(.8f),
                OtherColor = Color.White,
                MaxCount = 40,
            }
        );

    /// <summary>
    /// Puts each system on an object of its own, .25 behind the middle. The default height is close
    /// to the floor; letters start at 1.3, about half the digger's height, as they whirl up from a
    /// drift.
    /// </summary>
    private static ParticleSystem AtHeels(GameObject player, ParticleSystem system, float height = .12f)
    {
        player.Add(new GameObject("Dust", at: new(0, height, -.25f)) { system });
        // The same system that came in, so that a call can stand as a value in the table.
        return system;
    }
}
