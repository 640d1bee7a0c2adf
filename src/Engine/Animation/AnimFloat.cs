/*
 * Comparing the parameter with a number yields no bool but a condition that a transition can test
 * later.
 */
namespace Engine;

public sealed class AnimFloat(string name, float first = 0) : AnimParameter(name, first)
{
    public static AnimCondition operator >(AnimFloat parameter, float value) => new(parameter, Comparison.Above, value);

    public static AnimCondition operator <(AnimFloat parameter, float value) => new(parameter, Comparison.Below, value);
}
