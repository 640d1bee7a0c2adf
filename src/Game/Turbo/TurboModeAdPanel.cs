using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Turbo;

/// <summary>
/// Tells when the stands fill up again. It is shown beside a <see cref="TurboModeAdButton"/>, for players who can't
/// wait.
/// </summary>
public sealed class TurboModeAdPanel : UIPanel
{
    private const float SecondsBetweenLooks = 0.5f;

    private static readonly OneInScene<TurboModeAdPanel> Only = new();

    public static bool IsAnyShown => Only is { IsKnown: true, Value.GameObject.IsActive: true };

    /// <summary>The time until there are bottles again; empty if there are some.</summary>
    public required Label TimeLeft { get; init; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Only.Register(this);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Draw();
        Every(SecondsBetweenLooks, Draw, real: true);
    }

    private void Draw()
    {
        var left = TurboModeSpawner.TimeLeft;
        TimeLeft.Text = left > TimeSpan.Zero ? TextFormatter.FormatTime(left) : "";
    }
}
