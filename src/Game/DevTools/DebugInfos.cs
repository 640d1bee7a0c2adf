using System.Text;

namespace Torvik.DevTools;

/// <summary>Says what all functions with a <see cref="DebugWindowInfoAttribute"/> return, anew each time it is shown.</summary>
public sealed class DebugInfos : Component
{
    public required Label InfoText { get; init; }

    protected override void OnEnable()
    {
        var text = new StringBuilder();
        foreach (var (function, name) in MarkedFunctions.With<DebugWindowInfoAttribute>(GetType().Assembly))
            text.Append($"<b>{name}</b>\n{function.Invoke(null, null)}\n");
        InfoText.Text = text.ToString();
    }
}
