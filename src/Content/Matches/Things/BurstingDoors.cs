namespace Torvik.Content.Matches;

/// <summary>Two doors through which somebody comes without asking for the key.</summary>
public sealed class BurstingDoors : Component
{
    private const float KnockSeconds = .35f;
    private const float OpenAngle = 108;
    private const float OpenSeconds = .5f;

    public required Transform Left { get; init; }
    public required Transform Right { get; init; }

    /// <summary>The bar that keeps people in while the doors are shut.</summary>
    public required GameObject Bar { get; init; }

    /// <summary>The light that falls in once they are open.</summary>
    public required GameObject Light { get; init; }
    public required ParticleSystem Dust { get; init; }
    public Signal OnKnocked { get; } = [];
    public Signal OnOpened { get; } = [];

    /// <summary>The boss knocks. He is polite, in his way.</summary>
    public void Knock()
    {
        Left.ShakeRotation(KnockSeconds, 5);
        Right.ShakeRotation(KnockSeconds, 5);
        OnKnocked.Raise();
    }

    public void Open()
    {
        Swing(OpenSeconds);
        Dust.Play();
        OnOpened.Raise();
    }

    /// <summary>Opens the doors at once, for a player who comes later.</summary>
    public void StandOpen() => Swing(seconds: 0);

    private void Swing(float seconds)
    {
        (Bar.Active, Light.Active) = (false, true);
        Left.LocalRotateTo(new(0, OpenAngle, 0), seconds).SetEase(Ease.OutBack);
        Right.LocalRotateTo(new(0, -OpenAngle, 0), seconds).SetEase(Ease.OutBack);
    }
}
