/*
 * Builds the rune of a cave as a tree of objects: a trigger sphere, a hovering stone, a pillar of
 * light, a burst of sparks, two sounds, a close-up and a goal for the guide. Rune makes these
 * parts first, catches them in out variables, and hands them to the CaveRune component at the end
 * of the tree. That entry has to stay below the others, because its initializer and its callbacks
 * use their variables. The callbacks tie the parts to the rune's events: taking it plays the song
 * and shows the town arrow if there is one, its coming plays the portal sound, and OnFree raises
 * the goal's order to Won.
 */
using Oskel;
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content.Cameras;
using Torvik.Content.Guidance;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Places;
using Torvik.Town;
using Torvik.Travel;

namespace Torvik.Content.Doors;

/// <summary>The runes that open the next floor, each in its place in the cave.</summary>
public static class CaveRunes
{
    /// <summary>A stone that sings. It opens the next floor to the player who reaches it.</summary>
    /// <param name="chunk">The chunk behind which it waits.</param>
    public static GameObject Rune(CaveLoadSettings cave, int chunk = 7) =>
        new($"Rune {cave.Id}")
        {
            new SphereCollider { Radius = 1.6f, IsTrigger = true },
            new GameObject("Place")
            {
                new GameObject("Stone", at: new(0, 1.6f, 0), size: new(3), tag: SeeThrough.StaysSolid)
                {
                    // Hovering sits on this inner object, while CaveRune gets the transform of its
                    // parent, Place. What is done to Place therefore carries the hovering stone
                    // along.
                    new MeshRenderer { Model = DoorFaces.Rune, Tint = cave.ThemeColor },
                    new Halo
                    {
                        Color = cave.ThemeColor,
                        Brightness = .34f,
                        Radius = 2,
                    },
                    new PointLight { Color = cave.ThemeColor, Range = 9 },
                    new Hovering(),
                },
            }.As(out var stone),
            Shaft(cave.ThemeColor).As(out var shaft),
            new GameObject("Glory", at: new(0, 2, 0)) { Glory(cave.ThemeColor).As(out var glory) },
            GameSounds.Victory.ToObject(out var song),
            GameSounds.Portal.ToObject(out var coming),
            CloseUp.Make(new(0, 11.5f, -14), new(0, 3.4f, 0), out var moment),
            Guide.Rune(cave, chunk).As(out var goal),
            new CaveRune
            {
                Cave = cave,
                Stone = stone.Transform,
                Shaft = shaft,
                Glory = glory,
                Moment = moment,
                OnTaken = { () => song.PlaySound(), static () => BackToTownArrowHintInBonusCave.Instance?.Show() },
                OnCame = { () => coming.PlaySound() },
                OnFree = { () => goal.Order = GuideOrder.Won },
            },
        };

    /// <summary>A pillar of light over a rune, with rising sparks.</summary>
    private static GameObject Shaft(Color color)
    {
        // The top of the pillar. The lines have lost all their colour there, so that it has no
        // visible end.
        const float Height = 17;

        var shaft = new GameObject("Shaft")
        {
            new Decal
            {
                // The soft glow reaches beyond the ring of Edge, 3.4 against 2.2.
                Size = new(3.4f),
                Color = color.WithAlpha(.5f),
                Added = 1,
                Hardness = 0,
            },
            new GameObject("Edge", at: new(0, .04f, 0))
            {
                new Decal
                {
                    // Edge lies .04 higher than the glow, so the two don't share a plane, and as
                    // an object of its own it breathes without the rest of the shaft.
                    Size = new(2.2f),
                    Color = Color.White.WithAlpha(.75f),
                    Hole = .9f,
                },
                new Breathing(),
            },
            new GameObject("Sparks", at: new(0, .3f, 0))
            {
                new ParticleSystem
                {
                    // At 22 a second and at most 2.2 seconds of life, no more than about 48 sparks
                    // are in the air. The negative gravity lifts them.
                    Loops = true,
                    Rate = 22,
                    Lifetime = (1, 2.2f),
                    Speed = (.2f, .8f),
                    Gravity = -3,
                    Size = (.05f, .13f),
                    Color = color,
                    OtherColor = Color.White,
                    Look = new Puff { Added = 1, Hardness = .5f },
                    Shape = new Ring(1.3f),
                },
            },
        };
        // One inside the other, so that the edges are soft.
        foreach (var width in (float[])[1.7f, 1.1f, .5f])
            shaft.Add(
                new Line
                {
                    Points = [new(0, .1f, 0), new(0, Height, 0)],
                    Width = width,
                    Color = color.Mix(Color.White, .2f).WithAlpha(.3f),
                    EndColor = color.WithAlpha(0),
                }
            );
        return shaft;
    }

    /// <summary>
    /// One play throws 34 sparks at once, then 22 each at .5, .66 and .82 seconds: 100 in all, the
    /// last well within the duration of 1.2. It stays dark until it is played.
    /// </summary>
    private static ParticleSystem Glory(Color color) =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 34), new(.5f, 22, Times: 3, Every: .16f)],
            Duration = 1.2f,
            Lifetime = (.5f, 1.1f),
            Speed = (3, 8),
            Gravity = 7,
            Drag = 1.2f,
            Size = (.05f, .12f),
            Color = color,
            OtherColor = Color.Hex(0xFFF2C0),
            Look = new Spark { Length = .1f },
            Shape = new Ring(.6f),
        };
}
