namespace Velmora;

/// <summary>A trigger for things on one of its layers.</summary>
public abstract class LayerTrigger : Trigger
{
    /// <summary>True if it ignores colliders that belong to no body.</summary>
    public bool RequireRigidbody { get; set; } = true;

    protected abstract uint LayerMask { get; }

    protected override bool CanTrigger(Collider collider) =>
        collider.GameObject.IsInLayer(LayerMask) && (!RequireRigidbody || collider.Body.Exists());
}

/// <summary>A trigger for the player.</summary>
public class TagTrigger : Trigger
{
    public const string PlayerTag = "Player";

    protected override bool CanTrigger(Collider collider) => collider.GameObject.Tag == PlayerTag;
}
