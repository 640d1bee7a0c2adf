namespace Engine;

/// <summary>How much the renderer spends on a picture.</summary>
public enum Quality
{
    /// <summary>The level for machines that draw without a graphics card.</summary>
    Low,
    Medium,
    High,
    Ultra,
}
