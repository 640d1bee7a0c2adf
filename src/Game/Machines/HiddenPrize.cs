namespace Torvik.Machines;

/// <summary>A prize that a machine reveals.</summary>
public sealed class HiddenPrize : Component
{
    private const float GrowSeconds = .5f;

    /// <summary>The prize, which is inactive until then.</summary>
    public required GameObject Prize { get; init; }

    public void Reveal()
    {
        if (!this.Exists() || !Prize.Exists() || Prize.Active)
            return;

        var size = Prize.Transform.LocalScale;
        Prize.Active = true;
        Prize.Transform.LocalScale = size * .1f;
        Prize.Transform.ScaleTo(size, GrowSeconds).SetEase(Ease.OutBack);
    }
}
