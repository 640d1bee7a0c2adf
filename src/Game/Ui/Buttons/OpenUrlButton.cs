namespace Torvik.Ui;

/// <summary>Opens a page of the web. Without an address there is no button.</summary>
public sealed class OpenUrlButton : Component
{
    /// <summary>The button, which is below this object.</summary>
    public required Button Button { get; init; }
    public required StringRemoteValue Url { get; init; }

    protected override void OnCreate() => Button.Clicked.Add(() => Links.Open(Url.Value));

    protected override void OnEnable() => Button.GameObject.Active = Links.TryParse(Url.Value, out _);
}
