namespace Torvik.Ui;

/// <summary>Shows an object while something is so. It looks twice a second.</summary>
public sealed class ShownWhile : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    public required GameObject Shown { get; init; }
    public required Func<bool> IsSo { get; init; }

    protected override void OnEnable()
    {
        Look();
        Every(SecondsBetweenLooks, Look);
    }

    private void Look() => Shown.Active = IsSo();
}
