namespace Engine;

/// <summary>Follows the fingers on the screen and gives each its phase in each frame.</summary>
internal sealed class Fingers
{
    private readonly List<Finger> _fingers = [];
    private readonly List<Touch> _touches = [];

    public IReadOnlyList<Touch> Touches => _touches;

    public void Begin(int id, Vector2 position)
    {
        if (Find(id) == null)
            _fingers.Add(new Finger { Id = id, Position = position });
    }

    public void Move(int id, Vector2 position)
    {
        if (Find(id) is { } finger)
            finger.Position = position;
    }

    public void End(int id, TouchPhase phase)
    {
        if (Find(id) is { } finger)
            finger.End = phase;
    }

    public void Cancel() => _fingers.ForEach(static finger => finger.End ??= TouchPhase.Cancelled);

    public void Advance()
    {
        _touches.Clear();
        for (var i = 0; i < _fingers.Count; i++)
        {
            var touch = _fingers[i].Next();
            _touches.Add(touch);
            if (!touch.IsDown)
                _fingers.RemoveAt(i--);
        }
    }

    /// <summary>
    /// A finger that has left is another one when it comes back, even if nobody has seen it leave yet.
    /// </summary>
    private Finger? Find(int id)
    {
        foreach (var finger in _fingers)
        {
            if (finger.Id == id && finger.End == null)
                return finger;
        }
        return null;
    }

    private sealed class Finger
    {
        private Vector2? _shown;

        public required int Id { get; init; }
        public Vector2 Position { get; set; }
        public TouchPhase? End { get; set; }

        public Touch Next()
        {
            var delta = Position - (_shown ?? Position);
            var phase = NextPhase(delta);
            _shown = Position;
            return new Touch(Id, phase, Position, delta);
        }

        private TouchPhase NextPhase(Vector2 delta)
        {
            // A tap shorter than a frame still begins in one frame and ends in the next.
            if (_shown == null)
                return TouchPhase.Began;
            return End ?? (delta == default ? TouchPhase.Stationary : TouchPhase.Moved);
        }
    }
}
