using System.Reflection;

namespace Orlith.TesterGUI;

/// <summary>Says which pages the testers' overlay has.</summary>
public sealed class FoldoutVisibility
{
    public List<FoldoutVisibilityPreference> FoldoutStatus { get; set; } = [];

    public bool ShouldDisplayFoldout(Type page) =>
        FoldoutStatus.Find(status => status.FoldoutName == page.Name)?.Enabled
        ?? page.GetCustomAttribute<DefaultVisibilityAttribute>()?.EnabledByDefault
        ?? true;
}

public sealed class FoldoutVisibilityPreference
{
    /// <summary>The name of the page's class, without its namespace.</summary>
    public string FoldoutName { get; set; } = "";

    public bool Enabled { get; set; }
}
