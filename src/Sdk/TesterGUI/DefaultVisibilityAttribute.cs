namespace Orlith.TesterGUI;

/// <summary>
/// Says whether a page is there unless the configuration says otherwise. A page without this attribute is there.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DefaultVisibilityAttribute(bool enabledByDefault) : Attribute
{
    public bool EnabledByDefault => enabledByDefault;
}
