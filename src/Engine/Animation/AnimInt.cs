/*
 * A whole-number parameter whose comparisons build conditions for transitions.
 */
namespace Engine;

#pragma warning disable CS0660, CS0661 // == makes a condition here. Parameters themselves are compared by reference.

/// <summary>
/// The value is held as a float, which is exact for whole numbers up to 16,777,216; above that,
/// neighbours can count as equal.
/// </summary>
public sealed class AnimInt(string name, int first = 0) : AnimParameter(name, first)
{
    public static AnimCondition operator ==(AnimInt parameter, int value) => new(parameter, Comparison.Equal, value);

    public static AnimCondition operator !=(AnimInt parameter, int value) =>
        new(parameter, Comparison.Different, value);

    public static AnimCondition operator >(AnimInt parameter, int value) => new(parameter, Comparison.Above, value);

    public static AnimCondition operator <(AnimInt parameter, int value) => new(parameter, Comparison.Below, value);
}
