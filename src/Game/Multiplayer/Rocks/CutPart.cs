namespace Torvik.Multiplayer;

/// <summary>A part of a rock: it stays in place until it is released, then falls and dwindles.</summary>
public sealed class CutPart
{
    private const float SolidSeconds = 1;
    private const float ShrinkSeconds = .25f;

    private readonly GameObject _gameObject;
    private readonly Rigidbody _rigidbody;
    private readonly Collider _collider;

    public CutPart(Rigidbody body)
    {
        (_gameObject, _rigidbody, _collider) = (body.GameObject, body, body.Need<Collider>());
        _collider.Enabled = false;
        _rigidbody.Kinematic = true;
    }

    public bool IsReleased { get; private set; }

    /// <param name="rock">The rock. The part goes with it, if not earlier.</param>
    public async Job Release(Component rock)
    {
        IsReleased = true;
        _collider.Enabled = true;
        _rigidbody.Kinematic = false;
        _gameObject.Transform.SetParent(null, keepWorld: true);
        await Frames.Seconds(SolidSeconds, rock.Destroyed);
        _collider.Enabled = false;
        await _gameObject.Transform.ScaleTo(0, ShrinkSeconds);
        _gameObject.Destroy();
    }
}
