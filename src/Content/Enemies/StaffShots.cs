using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>What all things have in common that the staff throws about and leaves behind.</summary>
internal static class StaffShots
{
    /// <summary>A thing that turns over and over as it flies.</summary>
    /// <param name="size">1 shows the model as large as it was made.</param>
    public static GameObject Tumbling(Model model, float size = 1) =>
        new("Body", size: new Vector3(size))
        {
            new MeshRenderer { Model = model },
            new ObjectRotator { Speed = new(420, 90, 0) },
        };

    /// <summary>A patch on the floor, as wide as it hurts.</summary>
    /// <param name="look">Made for a radius of one metre.</param>
    public static GameObject Patch(string name, GameObject look, AreaEffects area) =>
        new(name)
        {
            new GameObject("Look", size: new Vector3(area.Radius / WorldScale.UnitsPerMetre)) { look },
            area,
        };

    /// <summary>To one man in twelve, tape has the same colour as some floors. So the rim of its mark stays.</summary>
    /// <inheritdoc cref="Patch"/>
    public static GameObject Tape(string name, GameObject look, AreaEffects area)
    {
        var tape = Patch(name, look, area);
        tape.Add(
            new GameObject("Rim", at: new(0, AttackField.Lift, 0))
            {
                new Sector
                {
                    Radius = area.Radius,
                    Color = Color.Clear,
                    RimColor = AttackField.Rim,
                    RimWidth = AttackField.RimWidth,
                },
            }
        );
        return tape;
    }
}
