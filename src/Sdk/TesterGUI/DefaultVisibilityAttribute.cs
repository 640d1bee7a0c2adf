namespace Orlith.TesterGUI;

/// <summary>Whether a page is there unless the configuration says otherwise; without this it is.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DefaultVisibilityAttribute(bool enabledByDefault) : Attribute
{
    public bool EnabledByDefault => enabledByDefault;
}
