namespace Torvik.Content.Bosses;

/// <summary>Paper moths that flutter round their object. Move it, and they follow as well as moths do.</summary>
public sealed class MothSwarm : Component
{
    private const float BeatsPerSecond = 7;

    /// <summary>How fast a moth comes after the place where it ought to be.</summary>
    private const float Haste = 7;

    /// <summary>The angle at which the model's wings rise.</summary>
    private const float ModelRise = 45;

    private readonly List<Transform> _moths = [];

    public int Count { get; set; } = 26;

    /// <summary>The space that the moths fill, in world units from its middle.</summary>
    public Vector3 Reach { get; set; } = new(1.7f, 2, 1.7f);

    protected override void OnCreate()
    {
        for (var i = 0; i < Count; i++)
        {
            var moth = new GameObject("Moth", size: new(SizeOf(i)))
            {
                new MeshRenderer { Model = TitheThings.Moth, CastsShadow = false },
            };
            GameObject.Add(moth);
            _moths.Add(moth.Transform);
        }
    }

    protected override void OnEnable()
    {
        for (var i = 0; i < _moths.Count; i++)
            _moths[i].Position = PlaceOf(i);
    }

    protected override void OnLateFrame()
    {
        var part = 1 - MathF.Exp(-Haste * Time.Delta);
        for (var i = 0; i < _moths.Count; i++)
        {
            var moth = _moths[i];
            var way = PlaceOf(i) - moth.Position;
            moth.Position += way * part;
            if (way.LengthSquared() > .01f)
                moth.Rotation = Angles.ToRotation(new(-20, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0));
            Beat(moth, i);
        }
    }

    private static float SizeOf(int index) => .8f + .6f * Noise.Hash(index, 3);

    private Vector3 PlaceOf(int index)
    {
        var pace = .7f + .8f * Noise.Hash(index, 1);
        var time = (float)(Time.Now % 1000) * pace * 2.4f + index * 2.4f;
        var away = .35f + .65f * Noise.Hash(index, 2);
        var place = new Vector3(
            MathF.Sin(time) * away,
            MathF.Sin(time * .63f + index) * .9f,
            MathF.Cos(time * .87f) * away
        );
        return Transform.Position + place * Reach;
    }

    /// <summary>Wings that rise get narrower and higher: the model itself never bends.</summary>
    private static void Beat(Transform moth, int index)
    {
        var beat = MathF.Sin((float)(Time.Now % 1000) * BeatsPerSecond * MathF.Tau + index);
        var (rise, width) = MathF.SinCos((42 + beat * 34) * MathF.PI / 180);
        var (modelRise, modelWidth) = MathF.SinCos(ModelRise * MathF.PI / 180);
        moth.LocalScale = new Vector3(width / modelWidth, rise / modelRise, 1) * SizeOf(index);
    }
}
