namespace Torvik.Multiplayer;

/// <summary>Shows one of several objects, the next one with each level. All players of a match see the same.</summary>
public sealed partial class LevelableObject : NetworkBehaviour
{
    /// <summary>The objects, one for each level.</summary>
    public required IReadOnlyList<GameObject> LevelObjects { get; init; }

    /// <summary>The level, from 0 on.</summary>
    [Networked(OnChanged = nameof(Follow))]
    public partial int CurrentIndex { get; private set; }

    public int MaxIndex => LevelObjects.Count - 1;

    public bool IsMaxIndex => CurrentIndex == MaxIndex;

    public GameObject? CurrentLevelObject => LevelObjects.Count == 0 ? null : LevelObjects[CurrentIndex];

    /// <summary>Raised when the object of the new level is there.</summary>
    public event Action? LeveledUp;

    /// <summary>Goes on to the next level. The last one stays for good.</summary>
    public void LevelUp()
    {
        if (CurrentIndex < MaxIndex)
            CurrentIndex++;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // All of them come to life in the same order in every game, whatever the level is by now.
        foreach (var level in LevelObjects)
            (level.Active, level.Active) = (true, false);
        Show();
    }

    private void Follow()
    {
        Show();
        LeveledUp?.Invoke();
    }

    private void Show()
    {
        for (var i = 0; i < LevelObjects.Count; i++)
            LevelObjects[i].Active = i == CurrentIndex;
    }
}
