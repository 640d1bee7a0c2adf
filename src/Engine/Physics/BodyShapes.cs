using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The simulated body's origin is its centre of mass, so its shapes are laid around that.</summary>
internal static class BodyShapes
{
    /// <returns>Where the centre of mass was before.</returns>
    public static Vector3 MoveToCentreOfMass(List<RigidBodyShape> shapes)
    {
        var centre = Vector3.Zero;
        float whole = 0;
        foreach (var shape in shapes)
        {
            shape.CalculateMassInertia(out _, out var middle, out float mass);
            centre += (Vector3)middle * mass;
            whole += mass;
        }
        if (whole <= 0)
            return default;
        centre /= whole;
        if (centre.LengthSquared() < 1e-8f)
            return default;
        for (int i = 0; i < shapes.Count; i++)
            shapes[i] = Move(shapes[i], -centre);
        return centre;
    }

    private static RigidBodyShape Move(RigidBodyShape shape, Vector3 by)
    {
        if (shape is not TransformedShape moved)
            return new TransformedShape(shape, by);
        moved.Translation += (JVector)by;
        return moved;
    }
}
