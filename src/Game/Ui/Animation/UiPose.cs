namespace Torvik.Ui;

/// <summary>The pose of an object on the screen. <see cref="UiChannels"/> says which of its values count.</summary>
public readonly record struct UiPose()
{
    /// <summary>The place from the anchors, in canvas units.</summary>
    public Vector2 Pos { get; init; }

    /// <summary>The rotation in degrees.</summary>
    public Vector3 Rot { get; init; }

    public Vector3 Scale { get; init; } = Vector3.One;

    public float Alpha { get; init; } = 1;

    /// <summary>The size, in the way of <see cref="Rect.SizeDelta"/>.</summary>
    public Vector2 SizeDelta { get; init; }
}

/// <summary>The properties that an animation changes.</summary>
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
