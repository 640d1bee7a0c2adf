namespace Engine;

/// <summary>How a camera sees: place, direction, lens, and the distance of what it looks at.</summary>
public struct View
{
    public Vector3 At;
    public Quaternion Turn;

    /// <summary>Vertical angle of view in degrees.</summary>
    public float Fov;
    public float Near;
    public float Far;

    /// <summary>Distance of the point looked at.</summary>
    public float Focus;

    /// <summary>Lasting unrest; measured like a shake.</summary>
    public float Unrest;

    public readonly Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Turn);

    /// <summary>Half the height of the picture at the distance of 1.</summary>
    public readonly float HalfHeight => MathF.Tan(float.DegreesToRadians(Fov) / 2);

    /// <summary>
    /// Moves the point looked at on a line and swings the camera about it, so that nothing leaves the picture on the
    /// way.
    /// </summary>
    public static View Mix(in View from, in View to, float part)
    {
        var view = new View
        {
            Turn = Quaternion.Slerp(from.Turn, to.Turn, part),
            Fov = float.Lerp(from.Fov, to.Fov, part),
            Near = float.Lerp(from.Near, to.Near, part),
            Far = float.Lerp(from.Far, to.Far, part),
            Focus = float.Lerp(from.Focus, to.Focus, part),
            Unrest = float.Lerp(from.Unrest, to.Unrest, part),
        };
        var lookedAt = Vector3.Lerp(from.At + from.Forward * from.Focus, to.At + to.Forward * to.Focus, part);
        view.At = lookedAt - view.Forward * view.Focus;
        return view;
    }
}
