namespace Torvik.Ui;

/// <summary>Explains a feature to a player who meets it for the first time.</summary>
public sealed class Tutorial : ConfigAsset
{
    private IDataProperty<bool>? _wasShown;

    /// <summary>The pictures and texts of the explanation.</summary>
    public Template Content { get; set; } = null!;

    /// <summary>Seconds before the player can close it, so that he reads first.</summary>
    public float GotItButtonDelay { get; set; } = 7;

    public bool WasShown
    {
        get => Saved.Value;
        set => Saved.Value = value;
    }

    private IDataProperty<bool> Saved => _wasShown ??= DataSaveManager.Instance.GetProperty(Name, false);
}
