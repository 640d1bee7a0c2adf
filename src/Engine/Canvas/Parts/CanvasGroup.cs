namespace Engine;

/// <summary>Fades, disables or lets through the pointer for its object and everything below it.</summary>
public sealed class CanvasGroup : CanvasPart
{
    public float Alpha { get; set; } = 1;

    /// <summary>Whether controls below react.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the pointer meets anything below; otherwise it goes through to what lies behind.</summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>True if the groups above don't change this one.</summary>
    public bool IgnoresParents { get; set; }

    protected internal override void Enter(CanvasPainter painter, ref CanvasPose pose) =>
        pose.Alpha = (IgnoresParents ? 1 : pose.Alpha) * Math.Clamp(Alpha, 0, 1);
}
