namespace Torvik.Combat.Forces;

/// <summary>Staggers back when something shoves it.</summary>
public interface ICanBePushed
{
    /// <param name="direction">Over the ground, of length 1.</param>
    /// <param name="initialForce">Units a second.</param>
    /// <param name="forceReductionSpeed">What is lost of it in a sixtieth of a second.</param>
    void Push(Vector3 direction, float initialForce, float forceReductionSpeed);
}
