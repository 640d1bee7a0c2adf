namespace Velmora;

/// <summary>Lets in what is on one of its layers.</summary>
public abstract class LayerTrigger : Trigger
{
    /// <summary>Ignores colliders that belong to no body.</summary>
    public bool RequireRigidbody { get; set; } = true;

    protected abstract uint LayerMask { get; }

    protected override bool CanTrigger(Collider collider) =>
        collider.GameObject.IsInLayer(LayerMask) && (!RequireRigidbody || collider.Body.Exists());
}

/// <summary>Lets in the player.</summary>
public class TagTrigger : Trigger
{
    public const string PlayerTag = "Player";

    protected override bool CanTrigger(Collider collider) => collider.GameObject.Tag == PlayerTag;
}
