namespace Engine;

/// <summary>Where a rigid body is, and what its transform shows of that.</summary>
internal struct BodyPose
{
    public Vector3 Position;
    public Quaternion Rotation;

    /// <summary>The centre of mass as seen from the object, but not scaled.</summary>
    public Vector3 CentreOfMass;

    private Vector3 _lastPosition;
    private Quaternion _lastRotation;
    private Vector3 _shownPosition;
    private Quaternion _shownRotation;
    private bool _isSmoothed;

    /// <summary>Follows the transform without a movement in between.</summary>
    public void Jump(Transform transform)
    {
        Position = _lastPosition = _shownPosition = transform.Position;
        Rotation = _lastRotation = _shownRotation = transform.Rotation;
        _isSmoothed = false;
    }

    public readonly bool IsChangedByOthers(Transform transform) =>
        transform.Position != _shownPosition || transform.Rotation != _shownRotation;

    /// <summary>Takes the pose that a physics step has found.</summary>
    public void Take(Transform transform, Vector3 position, Quaternion rotation)
    {
        bool isSame = position == Position && rotation == Rotation;
        (_lastPosition, _lastRotation) = (Position, Rotation);
        (Position, Rotation) = (position, rotation);
        if (!isSame)
            Show(transform, position, rotation);
    }

    public bool ShowBetween(Transform transform, float share)
    {
        // If other code has put the object elsewhere since the last step, that counts from the next step on.
        if (_lastPosition == Position && _lastRotation == Rotation || IsChangedByOthers(transform))
            return false;
        Show(transform, Vector3.Lerp(_lastPosition, Position, share), Quaternion.Slerp(_lastRotation, Rotation, share));
        _isSmoothed = true;
        return true;
    }

    public void ShowTrue(Transform transform)
    {
        if (!_isSmoothed)
            return;
        _isSmoothed = false;
        if (!IsChangedByOthers(transform))
            Show(transform, Position, Rotation);
    }

    private void Show(Transform transform, Vector3 position, Quaternion rotation)
    {
        transform.Position = position;
        transform.Rotation = rotation;
        // The transform is read back, because under a parent it rounds what it is given.
        _shownPosition = transform.Position;
        _shownRotation = transform.Rotation;
    }
}
