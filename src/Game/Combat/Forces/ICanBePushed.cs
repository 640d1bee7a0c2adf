namespace Torvik.Combat.Forces;

/// <summary>An object that staggers back when it is pushed.</summary>
public interface ICanBePushed
{
    /// <param name="direction">The direction over the ground, of length 1.</param>
    /// <param name="initialForce">The speed at first, in world units a second.</param>
    /// <param name="forceReductionSpeed">The speed that is lost in a sixtieth of a second.</param>
    void Push(Vector3 direction, float initialForce, float forceReductionSpeed);
}
