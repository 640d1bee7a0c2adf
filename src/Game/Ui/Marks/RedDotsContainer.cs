namespace Torvik.Ui;

/// <summary>
/// The layer over everything else in which red dots are drawn. If there are several, the last one counts.
/// </summary>
public sealed class RedDotsContainer : Component
{
    private static readonly PerGame<RedDotsContainer?> Latest = new();

    public static RedDotsContainer? Instance => Latest.Value.OrNull();

    protected override void OnCreate() => Latest.Value = this;
}
