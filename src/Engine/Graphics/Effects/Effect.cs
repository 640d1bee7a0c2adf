namespace Engine;

/// <summary>Base of the effects: each is drawn while it is active.</summary>
public abstract class Effect : Component
{
    internal static readonly PerGame<List<Effect>> Shown = new(() => []);

    /// <summary>True if all other effects are drawn over it.</summary>
    internal virtual bool IsOnFloor => false;

    protected override void OnEnable() => Shown.Value.Add(this);

    protected override void OnDisable() => Shown.Value.Remove(this);

    /// <summary>Adds its quads to the picture that the batch is for.</summary>
    protected internal abstract void Draw(EffectBatch batch);
}
