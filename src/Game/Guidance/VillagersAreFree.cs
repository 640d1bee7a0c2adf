using Torvik.Conditions;

namespace Torvik.Guidance;

/// <summary>Met once the villagers have run out of their cage. It stays so for good.</summary>
public sealed class VillagersAreFree : Condition
{
    private static readonly PerGame<Action?> WhenFreed = new();

    public static bool Value => Saved.Value;

    public override bool IsMet => Value;

    private static IDataProperty<bool> Saved => DataSaveManager.Instance.GetProperty("villagers_are_free", false);

    internal static void Set()
    {
        Saved.Value = true;
        WhenFreed.Value?.Invoke();
    }

    protected override void OnLoad()
    {
        base.OnLoad();
        WhenFreed.Value += OnChanged;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        WhenFreed.Value -= OnChanged;
    }
}
