namespace Velmora.SceneRestore;

/// <summary>Does the same for a body. It is held until all others are back, and keeps its present size.</summary>
public sealed class RigidbodyRestorable : RestorableObject
{
    private bool _wasKinematic;
    private float _mass;
    private float _drag;
    private float _angularDrag;
    private bool _isHeld;

    /// <summary>The body; null for the one on its object.</summary>
    public Rigidbody? TargetRigidbody { get; set; }

    private Rigidbody? Body => TargetRigidbody ?? Get<Rigidbody>();

    public override void CaptureSnapshot()
    {
        base.CaptureSnapshot();
        // A body that is held at the moment should not hang there after the next restore.
        if (!_isHeld && Body is { } body)
            (_wasKinematic, _mass, _drag, _angularDrag) = (body.Kinematic, body.Mass, body.Drag, body.AngularDrag);
    }

    /// <summary>Lets it fall and be pushed again.</summary>
    public void UnfreezeAfterRestore()
    {
        _isHeld = false;
        if (Body is not { } body)
            return;

        (body.Mass, body.Drag, body.AngularDrag, body.Kinematic) = (_mass, _drag, _angularDrag, _wasKinematic);
        body.Velocity = body.AngularVelocity = default;
        if (!_wasKinematic)
            body.Wake();
    }

    private protected override void PutBack(in TransformUtils.TransformData snapshot)
    {
        if (Body is { } body)
        {
            body.Velocity = body.AngularVelocity = default;
            body.Kinematic = _isHeld = true;
        }
        base.PutBack(snapshot with { Scale = Transform.LocalScale });
    }
}
