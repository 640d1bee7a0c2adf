namespace Engine;

/// <summary>
/// The one owner of the game's speed. Code that wants another speed makes a request. The slowest one wins, so a pause
/// holds whatever slow motion does beside it. Loading another scene ends all requests.
/// </summary>
public sealed class TimeScale
{
    private readonly List<TimeScaleRequest> _requests = [];
    private float _general = 1;

    /// <summary>Game seconds a real second. 0 stands still, while real time goes on.</summary>
    public float Value { get; private set; } = 1;

    /// <summary>
    /// True while others live in the same time, as in a match: nothing can slow it down or stop it. The requests stay,
    /// and count again afterwards.
    /// </summary>
    public bool IsShared
    {
        get;
        set
        {
            field = value;
            Update();
        }
    }

    /// <summary>The speed that is set without a request; 1 changes nothing.</summary>
    public float General
    {
        get => _general;
        set
        {
            _general = Possible(value);
            Update();
        }
    }

    /// <summary>Asks for a speed until the request is released.</summary>
    public TimeScaleRequest Request(float scale)
    {
        var request = new TimeScaleRequest(this, scale);
        _requests.Add(request);
        Update();
        return request;
    }

    public void Reset()
    {
        _requests.Clear();
        General = 1;
    }

    /// <summary>Game time never goes back, and a speed that is no number would spoil it for good.</summary>
    internal static float Possible(float scale) => float.IsFinite(scale) ? MathF.Max(scale, 0) : 1;

    internal bool Holds(TimeScaleRequest request) => _requests.Contains(request);

    internal void Release(TimeScaleRequest request)
    {
        if (_requests.Remove(request))
            Update();
    }

    internal void Update()
    {
        float? slowest = _general == 1 ? null : _general;
        foreach (var request in _requests)
            slowest = MathF.Min(slowest ?? request.Scale, request.Scale);
        Value = IsShared ? 1 : slowest ?? 1;
    }
}
