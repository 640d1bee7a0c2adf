namespace Torvik.Ui;

/// <summary>Remembers the value of a control, so that other code can read it later.</summary>
public class UiElement : Component
{
    public UiType MyType { get; set; }
    public int IntValue { get; set; }
    public float FloatValue { get; set; }
    public bool BoolValue { get; set; }

    /// <summary>The number of a text.</summary>
    public int StringValue { get; set; }
}

public enum UiType
{
    Button,
    Toggle,
    ButtonsOr,
    Slider,
    Image,
    Input,
}
