/*
 * Holds a value that can be replaced only while Enabled is true, with sealed variants that fix the
 * value's type.
 */
namespace Velmora;

/// <summary>Keeps its value while it is not enabled, whatever it is given.</summary>
public class ConditionalProperty<T>(T property)
{
    private T _property = property;

    /// <summary>
    /// False at first, so the constructor's value stands until this is turned on.
    /// </summary>
    public bool Enabled { get; set; }

    public T Value
    {
        get => _property;
        set
        {
            // A refused value is dropped, not kept for later: a ConditionalInt(5) given 7 while
            // disabled still reads 5 once enabled.
            if (Enabled)
                _property = value;
        }
    }
}

public sealed class ConditionalInt(int property = 0) : ConditionalProperty<int>(property);

public sealed class ConditionalFloat(float property = 0) : ConditionalProperty<float>(property);

public sealed class ConditionalAnimationCurve(Curve property) : ConditionalProperty<Curve>(property);

public sealed class ConditionalCanvasGroup(CanvasGroup property) : ConditionalProperty<CanvasGroup>(property);

public sealed class ConditionalGradient(Gradient property) : ConditionalProperty<Gradient>(property);
