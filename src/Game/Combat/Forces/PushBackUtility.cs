namespace Torvik.Combat.Forces;

/// <summary>Shoves whoever can be pushed away from something.</summary>
public static class PushBackUtility
{
    /// <summary>After so many sixtieths of a second a push is over.</summary>
    private const float Length = 10;

    /// <param name="target">Nothing happens if it can't be pushed.</param>
    /// <param name="origin">What it is pushed away from.</param>
    /// <param name="pushForce">Units a second, at first.</param>
    /// <param name="angleOffset">Degrees by which it flies off the straight way.</param>
    public static void Push(GameObject target, Vector3 origin, float pushForce, float angleOffset = 0)
    {
        if (target.Get<ICanBePushed>() is not { } pushed)
            return;

        var way = (target.Transform.Position - origin).Flat().Normalized();
        way = Vector3.Transform(way, Angles.About(Vector3.UnitY, angleOffset));
        pushed.Push(way, pushForce, pushForce / Length);
    }
}
