namespace Torvik.Collectables;

/// <summary>Comes down, lets everybody look at it for a moment, and opens by itself.</summary>
public sealed class ChestFromAbove : Component
{
    private const float SecondsToOpen = .5f;

    /// <summary>Degrees.</summary>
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
