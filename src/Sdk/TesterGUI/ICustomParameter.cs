namespace Orlith.TesterGUI;

/// <summary>A component with a number that testers may change while the game runs.</summary>
public interface ICustomParameter
{
    string ParameterName { get; }

    float Value { get; set; }

    /// <summary>The lowest and the highest value.</summary>
    Vector2 Range { get; }
}
