namespace Torvik.Mining;

/// <summary>
/// A piece of a rock that can be thrown off. Its flight is calculated here, without a physics body. Dozens of parts fly
/// at every blow and are gone within a second, and only the floor has to stop them.
/// </summary>
public class RockPart : Component
{
    private const float Gravity = 19;
    private const float Bounce = .38f;
    private const float GroundFriction = .6f;

    /// <summary>The speed of a part for each unit of force.</summary>
    private const float SpeedOfForce = .62f;

    private Vector3 _startPoint;
    private Quaternion _startRotation;
    private Vector3 _place;
    private Quaternion _turn;
    private Vector3 _velocity;
    private Vector3 _spinAxis;
    private float _spin;
    private float _floor;
    private float _timeToEnd;
    private bool _hasLanded;

    // Disabled parts cost no time while they lie still.
    public RockPart() => Enabled = false;

    public required MeshRenderer MeshRenderer { get; init; }

    /// <summary>World units from its middle to the floor when it lies there.</summary>
    public float Radius { get; set; } = .3f;

    /// <summary>Raised when the time of its flight is over.</summary>
    public event Action<RockPart>? Thrown;

    public bool Visibility
    {
        get => GameObject.Active;
        set => GameObject.Active = value;
    }

    protected Vector3 StartScale { get; private set; }

    public void ResetToStartingPosition()
    {
        Enabled = false;
        Transform.LocalPosition = _startPoint;
        Transform.LocalRotation = _startRotation;
        Transform.LocalScale = StartScale;
    }

    /// <summary>Moves it outwards from its place and lets it lean, so that there is a crack beside it.</summary>
    public void Loosen(float distance)
    {
        var outwards = _startPoint.Flat().Normalized();
        if (outwards == default)
            return;

        var axis = new Vector3(outwards.Z, 0, -outwards.X);
        Transform.LocalPosition = _startPoint + outwards * distance;
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(axis, distance) * _startRotation;
    }

    /// <summary>Throws it away from a point, for a short random time.</summary>
    /// <param name="force">The force, which is weaker for parts farther from the origin.</param>
    /// <param name="radius">The distance that the force reaches.</param>
    /// <param name="upwards">Throws it as if the origin were this far below.</param>
    public void ThrowAway(float force, Vector3 origin, float radius, bool allowParticles, float upwards = 0)
    {
        Visibility = true;
        (_place, _turn) = (Transform.Position, Transform.Rotation);
        var away = _place - (origin - new Vector3(0, upwards, 0));
        var share = Math.Max(0, 1 - Vector3.Distance(_place, origin) / radius);
        _velocity = away.Normalized() * (force * share * SpeedOfForce);
        _spinAxis = Dice.Direction;
        _spin = Dice.Range(4f, 13f);
        _floor = origin.Y;
        _hasLanded = false;
        _timeToEnd = Dice.Range(.1f, .75f);
        Enabled = true;
        if (allowParticles)
            PlayParticle(_place);
    }

    /// <summary>Moves it back to its place.</summary>
    public void FlyBack(float seconds)
    {
        Enabled = false;
        Tween.KillAll(Transform);
        Transform.LocalMoveTo(_startPoint, seconds);
        Transform.LocalRotateTo(Angles.FromRotation(_startRotation), seconds);
        Transform.ScaleTo(StartScale, seconds);
    }

    protected virtual void PlayParticle(Vector3 place) =>
        RockParticlesSpawner.Instance?.SpawnShards(place, MeshRenderer.Tint);

    protected virtual void OnThrown()
    {
        Enabled = false;
        Thrown?.Invoke(this);
    }

    protected override void OnCreate()
    {
        _startPoint = Transform.LocalPosition;
        _startRotation = Transform.LocalRotation;
        StartScale = Transform.LocalScale;
    }

    // This happens late in the frame, so that a rock that shakes under the next blow does not shake parts that have
    // left it.
    protected override void OnLateFrame()
    {
        Fly(Time.Delta);
        if (_timeToEnd > 0 && (_timeToEnd -= Time.Delta) <= 0)
            OnThrown();
    }

    private void Fly(float seconds)
    {
        _velocity.Y -= Gravity * seconds;
        _place += _velocity * seconds;
        var lowest = _floor + Radius * Transform.Scale.Y;
        if (_place.Y < lowest && _velocity.Y < 0)
        {
            _place.Y = lowest;
            _velocity = new Vector3(_velocity.X * GroundFriction, -_velocity.Y * Bounce, _velocity.Z * GroundFriction);
            _spin *= GroundFriction;
            Land();
        }
        _turn = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(_spinAxis, _spin * seconds) * _turn);
        Transform.Position = _place;
        Transform.Rotation = _turn;
    }

    private void Land()
    {
        if (!_hasLanded)
            RockParticlesSpawner.Instance?.SpawnLanding(_place);
        _hasLanded = true;
    }
}
