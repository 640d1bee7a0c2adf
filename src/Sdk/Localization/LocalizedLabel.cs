namespace Orlith.Localization;

/// <summary>Keeps the label on its object at what a <see cref="LocalizedText"/> says, in whatever language.</summary>
public sealed class LocalizedLabel : Component
{
    private Label _label = null!;

    public required LocalizedText Text { get; init; }

    // A hidden label follows too, so that it is right when it appears.
    protected override void OnCreate()
    {
        _label = Need<Label>();
        Text.ValueUpdated += Redraw;
        GameLanguages.Current.Changed += Redraw;
        Redraw();
    }

    protected override void OnDestroy()
    {
        Text.ValueUpdated -= Redraw;
        GameLanguages.Current.Changed -= Redraw;
    }

    private void Redraw() => _label.Text = Text.Value;

    private void Redraw(Language language) => Redraw();
}
