namespace Torvik.Content.Bosses;

/// <summary>
/// One of Miss Tangle's legs: a thread from her body up to the head of a pin, and the pin down to the floor. Clips only
/// say where its tip is, in metres from where it stands at rest; the joints follow.
/// </summary>
/// <param name="Thigh">The joint that turns where the leg leaves the body.</param>
/// <param name="Pin">The joint that turns at the head of the pin.</param>
internal sealed record PinLeg(J Thigh, J Pin, Vector3 Hip, Vector3 Head, Vector3 Tip)
{
    private readonly float _thigh = Vector3.Distance(Hip, Head);
    private readonly float _pin = Vector3.Distance(Head, Tip);

    /// <summary>
    /// Bends the leg so that its tip reaches that place. Place and tip are seen from the body at rest.
    /// </summary>
    public void Reach(Pose pose, Vector3 tip)
    {
        const float Slack = .01f;

        var way = tip - Hip;
        var far = Math.Clamp(way.Length(), MathF.Abs(_pin - _thigh) + Slack, _pin + _thigh - Slack);
        way = Vector3.Normalize(way);
        var along = (_thigh * _thigh - _pin * _pin + far * far) / (2 * far);
        var across = MathF.Sqrt(MathF.Max(0, _thigh * _thigh - along * along));
        var head = way * along + Across(Head - (Hip + Tip) / 2, way) * across;

        var thigh = Angles.Between(Head - Hip, head);
        var pin = Vector3.Transform(way * far - head, Quaternion.Conjugate(thigh));
        pose[Thigh] = Angles.FromRotation(thigh);
        pose[Pin] = Angles.FromRotation(Angles.Between(Tip - Head, pin));
    }

    private static Vector3 Across(Vector3 direction, Vector3 way) =>
        Vector3.Normalize(direction - way * Vector3.Dot(direction, way));
}
