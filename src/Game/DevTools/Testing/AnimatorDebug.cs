namespace Torvik.DevTools.Testing;

/// <summary>Sets parameters of the animator beside it: the page "Basic Inspector" has its fields and buttons.</summary>
public sealed class AnimatorDebug : Component
{
    /// <summary>The name of the animator's parameter.</summary>
    public string ValueName { get; set; } = "";
    public float Value { get; set; }

    public void SetInt() => Need<Animator>().Set(ValueName, (int)Value);

    public void SetFloat() => Need<Animator>().Set(ValueName, Value);
}
