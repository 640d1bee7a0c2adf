namespace Engine;

/// <summary>The text that the user copies and pastes between programs.</summary>
public interface IClipboard
{
    string Text { get; set; }
}

/// <summary>The clipboard of games without a window.</summary>
internal sealed class OwnClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
