/*
 * Builds an obstacle from two parts that share a centre and turn against each other. The plate
 * carries whoever stands on it, while the spindle sweeps a lying candle around, with a trigger
 * that hurts and knocks back. Both models are made once, in metres, and shared by every obstacle
 * that Build returns. Sizes in the scene are in world units, so the two scales must be kept apart.
 */
using Oskel;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Machines;
using static Kits.Shape;

namespace Torvik.Content.Drills;

/// <summary>
/// A cake plate that turns, and on it a candle that turns the other way. It hits players who stop there to think.
/// </summary>
[Content]
public static class TurningCandles
{
    /// <summary>The radius of the candles' round, in world units.</summary>
    public const float Radius = 4.2f;

    private const float CandleSize = 1.6f;
    private const float CandleHeight = .75f;

    private static readonly Color Icing = Color.Hex(0xFFF3DC);
    private static readonly Color Plum = Color.Hex(0x5A4A94);
    private static readonly Color Cream = Color.Hex(0x8C7CC4);

    /// <summary>
    /// Must stay below the colours: static members are set in written order, and MakePlate reads
    /// all three.
    /// </summary>
    public static Model Plate { get; } = Modeller.Make(MakePlate, Shading.Part);
    public static Model Spindle { get; } = Modeller.Make(MakeSpindle, Shading.Part);

    /// <summary>
    /// The speeds have opposite signs, so a player carried by the plate meets the candle at 34 + 62
    /// = 96, not at 62. The arm is a child of the spindle, which makes its light, sound and trigger
    /// turn with it.
    /// </summary>
    public static GameObject Build() =>
        new("Turning candle")
        {
            new GameObject("Plate")
            {
                new MeshRenderer { Model = Plate, CastsShadow = false },
                new ObjectRotator { Speed = new(0, 34, 0) },
                new MovingPlatform { Radius = Radius },
            },
            new GameObject("Spindle")
            {
                new MeshRenderer { Model = Spindle },
                new ObjectRotator { Speed = new(0, -62, 0) },
                Candle(),
            },
        };

    /// <summary>A candle that lies on the plate, and burns at its far end.</summary>
    private static GameObject Candle()
    {
        // The candle's length in world units, with its scale already included: 1.55 * 1.6 = 2.48
        // metres. The light and the trigger use it because they stand beside the scaled candle,
        // not inside it.
        const float Length = 1.55f * WorldScale.UnitsPerMetre * CandleSize;

        return new GameObject("Arm", at: new(0, CandleHeight, 0))
        {
            new GameObject("Candle", turn: new(90, 0, 0), size: new(CandleSize))
            {
                new MeshRenderer { Model = BirthdayCake.Candle },
                BirthdayCake.Flame(),
            },
            new GameObject("Glow", at: new(0, .6f, Length))
            {
                new PointLight { Color = Paints.Flame, Range = 6 },
            },
            GameSounds.HeavySwing.ToObject(out var knock, volume: .6f, reach: 20),
            new GameObject("Touch")
            {
                new BoxCollider
                {
                    // Centre and size together make the trigger reach from .45 to Length + .15.
                    // The space at the spindle stays free, and the tip is covered with a little to
                    // spare.
                    Centre = new(0, 0, Length / 2 + .3f),
                    Size = new(.8f, 1.4f, Length - .3f),
                    IsTrigger = true,
                },
                new DamagingObstacle
                {
                    DamagePercent = .08f,
                    KnockBack = 9,
                    OnHurt = { knock.PlaySound },
                },
            },
        };
    }

    private static Geometry MakePlate()
    {
        // Models are made in metres, so the radius is converted. This keeps the drawn plate as
        // wide as its MovingPlatform.
        const float Metres = Radius / WorldScale.UnitsPerMetre;
        // Must be even, or two slices of one colour would meet where the circle closes. The 24
        // sides of the cake give each slice three, so the colours change at an edge.
        const int Slices = 8;

        var plate = Lathe(24, Color.Hex(0xE6EEFF), (Metres, 0), (Metres - .06f, .07f), (Metres - .4f, .04f), (0, .04f));
        // The cake is cut already, which shows how it turns.
        plate.Add(
            Lathe(24, Plum, (Metres - .55f, .045f), (Metres - .75f, .05f), (0, .05f))
                .Paint((point, _, _) => SliceAt(point) % 2 == 0 ? Plum : Cream)
        );
        for (var i = 0; i < Slices; i++)
        {
            // Steps of 45 degrees put the dollops on the borders between the slices.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Slices);
            plate.Add(
                Lathe(8, Icing, (.17f, .04f), (.14f, .1f), (0, .12f)),
                sine * (Metres - .62f),
                0,
                cosine * (Metres - .62f)
            );
        }
        // Removes the faces that look down, which lie hidden under the plate. It comes last so
        // that the cake and the dollops lose theirs too.
        return plate.Drop((_, normal) => normal.Y < -.5f);

        // Adding 1 keeps the value positive, from 4 to 12, so that the remainder is 0 or 1. A
        // point along x gives 8 and is plum; one just past 45 degrees gives 9 and is cream. The
        // .001 keeps rounding from dropping a border point into the slice before.
        static int SliceAt(Vector3 point) =>
            (int)MathF.Floor((MathF.Atan2(point.Z, point.X) / MathF.Tau + 1) * Slices + .001f);
    }

    /// <summary>
    /// The pairs are radius and height, from the wide foot to the tip, where radius 0 closes the
    /// shape.
    /// </summary>
    private static Geometry MakeSpindle() =>
        Lathe(10, Icing, (.42f, .05f), (.3f, .16f), (.2f, .3f), (.24f, .6f), (.16f, .68f), (0, .7f)).Smooth(40);
}
