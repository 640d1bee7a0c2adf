namespace Engine;

/// <summary>The soft dark round the foot of something that stands on the floor.</summary>
public sealed class ContactShade : Component
{
    internal static readonly PerGame<List<ContactShade>> Shown = new(() => []);

    /// <summary>The radius of the thing's foot; the shade reaches 1.6 times as far.</summary>
    public float Radius { get; set; } = 1;

    /// <summary>How dark the shade is, 0 to 1.</summary>
    public float Strength { get; set; } = .72f;

    internal Vector3 Place { get; private set; }
    internal float Reach => Radius * 1.6f;

    protected override void OnEnable()
    {
        Place = Transform.Position;
        Shown.Value.Add(this);
        LightGrid.TellChange(Place, Reach);
    }

    protected override void OnDisable()
    {
        Shown.Value.Remove(this);
        LightGrid.TellChange(Place, Reach);
    }
}
