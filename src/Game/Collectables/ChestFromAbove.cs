namespace Torvik.Collectables;

/// <summary>Lets a chest come down, waits a moment so that everybody sees it, and opens it.</summary>
public sealed class ChestFromAbove : Component
{
    private const float SecondsToOpen = .5f;

    /// <summary>Degrees by which the lid opens.</summary>
    private const float OpenAngle = -115;

    public required ArenaChestEffectPlayer Effects { get; init; }
    public required Transform Lid { get; init; }
    public required float SecondsClosed { get; init; }

    public Signal OnOpened { get; } = [];

    protected override void OnStart()
    {
        Effects.Fall();
        Later(SecondsClosed, Open);
    }

    private void Open()
    {
        Lid.LocalRotateTo(new(OpenAngle, 0, 0), SecondsToOpen).SetEase(Ease.OutBack);
        Effects.Open();
        OnOpened.Raise();
    }
}
