using Torvik.Mining;

namespace Torvik.Enemies.Zones;

/// <summary>Remembers that a combat zone was won, for each cave and difficulty, under its object's name.</summary>
public sealed class CombatZoneSave : Component
{
    private BoolSaveContextProperty? _isCompletedData;
    private bool _isCompleted;

    /// <summary>False if the zone is won for this visit only.</summary>
    public bool IsSaving { get; set; } = true;

    public bool IsCompleted
    {
        get => _isCompleted;
        set
        {
            _isCompleted = value;
            if (IsSaving)
                Bind().Settle(value);
        }
    }

    /// <summary>Forgets the victory, also one that was saved before <see cref="IsSaving"/> was switched off.</summary>
    public void ClearData()
    {
        Bind().Settle(false);
        _isCompleted = false;
    }

    protected override void OnCreate()
    {
        if (IsSaving)
            _isCompleted = Bind().Value;
    }

    private BoolSaveContextProperty Bind() => _isCompletedData ??= new(this, CaveKeys.Of(this, "combat_zone"));
}
