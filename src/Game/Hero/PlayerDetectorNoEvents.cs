using Torvik.Places;

namespace Torvik.Hero;

/// <summary>A trigger that notices the player, as a base for classes that react to him.</summary>
public abstract class PlayerDetectorNoEvents : LayerTrigger
{
    /// <summary>True if it puts its own object on the layer of detectors.</summary>
    public bool ChangeLayerToDetectsPlayer { get; set; } = true;

    /// <summary>True if it recognises the player by the tag instead of the layer.</summary>
    public bool CheckPlayerTag { get; set; }

    /// <summary>
    /// True if it also notices the other players of a match, for things that happen to all. Doors, shops and scenes
    /// only notice this game's own player.
    /// </summary>
    public bool NoticesFellows { get; set; }

    public bool IsPlayerDetected => IsInside;

    protected override uint LayerMask => Layers.Mask(PlayerFacade.BodyLayer);

    protected override bool CanTrigger(Collider collider) =>
        (CheckPlayerTag ? collider.GameObject.Tag == TagTrigger.PlayerTag : base.CanTrigger(collider))
        && (NoticesFellows || !collider.IsOfFellow);

    protected virtual void OnPlayerDetected() { }

    protected virtual void OnPlayerLostDetection() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (ChangeLayerToDetectsPlayer)
            GameObject.Layer = WorldLayers.Detectors;
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        OnPlayerDetected();
    }

    protected override void InternalTriggerExit(Collider collider)
    {
        base.InternalTriggerExit(collider);
        OnPlayerLostDetection();
    }
}
