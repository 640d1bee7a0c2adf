/*
 * A flag stored as 1 or 0, whose operators build conditions that test it against .5.
 */
namespace Engine;

public sealed class AnimBool(string name, bool first = false) : AnimParameter(name, first ? 1 : 0)
{
    public static implicit operator AnimCondition(AnimBool parameter) => new(parameter, Comparison.Above, .5f);

    public static AnimCondition operator !(AnimBool parameter) => new(parameter, Comparison.Below, .5f);

    /// <summary>
    /// The cast selects AnimCondition's own &amp;; without it this operator would call itself.
    /// </summary>
    public static AnimCondition operator &(AnimBool first, AnimBool second) => (AnimCondition)first & second;
}
