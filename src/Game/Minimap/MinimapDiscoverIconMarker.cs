using Torvik.Mining;

namespace Torvik.Minimap;

/// <summary>
/// A place to find in a cave. It is saved under its object's name that it was found. Whether it is done is not saved:
/// its owner has to set that again at every visit.
/// </summary>
public sealed class MinimapDiscoverIconMarker : MinimapMarker
{
    private BoolSaveContextProperty _isDiscovered = null!;

    /// <summary>The icon until it is found. Without a picture it is not on the map.</summary>
    public MinimapIcon NotDiscovered { get; set; } = new();
    public MinimapIcon Discovered { get; set; } = new();
    public MinimapIcon Completed { get; set; } = new();

    public Vector3 IconOffset { get; set; }

    /// <summary>True if icons beside it may not cover it.</summary>
    public bool RendersOnTop { get; set; }

    public override Vector3 Offset => IconOffset;

    [Runtime]
    public MinimapIcon CurrentIcon { get; private set; } = new();

    public event Action? StatusChanged;

    public bool IsCompleted => ReferenceEquals(CurrentIcon, Completed);

    public bool IsDiscovered => _isDiscovered.Value;

    /// <summary>Called when the player has come near.</summary>
    public void Discover()
    {
        if (IsCompleted || IsDiscovered)
            return;

        _isDiscovered.Value = true;
        ChangeStatus(Discovered);
    }

    public void Complete() => ChangeStatus(Completed);

    /// <summary>Shows it as found but not done: something has to be done again there.</summary>
    public void ChangeStatusToDiscovered() => ChangeStatus(Discovered);

    /// <summary>Shows another icon, for a state that is neither found nor done.</summary>
    public void Show(MinimapIcon icon) => ChangeStatus(icon);

    protected override void OnCreate()
    {
        base.OnCreate();
        _isDiscovered = new BoolSaveContextProperty(this, CaveKeys.Of(this, "icon"));
        if (!IsCompleted)
            ChangeStatus(IsDiscovered ? Discovered : NotDiscovered);
    }

    private void ChangeStatus(MinimapIcon icon)
    {
        CurrentIcon = icon;
        Enabled = icon.Picture != null;
        StatusChanged?.Invoke();
    }
}

/// <summary>How a place is drawn on the map.</summary>
public sealed record MinimapIcon(Sprite? Picture = null, float Scale = 1)
{
    public Color Color { get; init; } = Color.White;

    /// <summary>True if it pulses, to catch the player's eye.</summary>
    public bool IsPulse { get; init; }
}
