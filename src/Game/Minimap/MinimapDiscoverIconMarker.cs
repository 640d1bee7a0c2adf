using Torvik.Mining;

namespace Torvik.Minimap;

/// <summary>
/// Something to find in a cave. That it was found is saved under its object's name; that it is done is for its owner to
/// tell again at every visit.
/// </summary>
public sealed class MinimapDiscoverIconMarker : MinimapMarker
{
    private BoolSaveContextProperty _isDiscovered = null!;

    /// <summary>Without a picture it is not on the map.</summary>
    public MinimapIcon NotDiscovered { get; set; } = new();
    public MinimapIcon Discovered { get; set; } = new();
    public MinimapIcon Completed { get; set; } = new();

    public Vector3 IconOffset { get; set; }

    /// <summary>Nothing that is found beside it may cover it.</summary>
    public bool RendersOnTop { get; set; }

    public override Vector3 Offset => IconOffset;

    [Runtime]
    public MinimapIcon CurrentIcon { get; private set; } = new();

    public event Action? StatusChanged;

    public bool IsCompleted => ReferenceEquals(CurrentIcon, Completed);

    public bool IsDiscovered => _isDiscovered.Value;

    /// <summary>The player has come near.</summary>
    public void Discover()
    {
        if (IsCompleted || IsDiscovered)
            return;

        _isDiscovered.Value = true;
        ChangeStatus(Discovered);
    }

    public void Complete() => ChangeStatus(Completed);

    /// <summary>What was done is to be done again.</summary>
    public void ChangeStatusToDiscovered() => ChangeStatus(Discovered);

    /// <summary>For what is neither done nor as it was found.</summary>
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

    /// <summary>Asks for the player's eye.</summary>
    public bool IsPulse { get; init; }
}
