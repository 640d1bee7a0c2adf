namespace Torvik.DevTools;

/// <summary>The row of a function that takes a bool.</summary>
public sealed class DebugWindowPropertyToggle : DebugWindowProperty
{
    public required Toggle Toggle { get; init; }

    public override void SetValue(object value) => Toggle.SetSilently((bool)value);

    protected override void OnCreate() => Toggle.Changed.Add(isOn => Change(isOn));
}
