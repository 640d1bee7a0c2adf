namespace Torvik.Ui;

/// <summary>How something on the screen stands. Which of it counts is said by <see cref="UiChannels"/>.</summary>
public readonly record struct UiPose()
{
    /// <summary>From the anchors, in canvas units.</summary>
    public Vector2 Pos { get; init; }

    /// <summary>In degrees.</summary>
    public Vector3 Rot { get; init; }

    public Vector3 Scale { get; init; } = Vector3.One;

    public float Alpha { get; init; } = 1;

    /// <summary>As <see cref="Rect.SizeDelta"/> counts it.</summary>
    public Vector2 SizeDelta { get; init; }
}

/// <summary>What an animation changes.</summary>
[Flags]
public enum UiChannels
{
    None = 0,
    Pos = 1,
    Rot = 2,
    Scale = 4,
    Alpha = 8,
    SizeDelta = 16,
    All = Pos | Rot | Scale | Alpha | SizeDelta,
}
