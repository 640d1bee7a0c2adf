namespace Torvik.Ui;

/// <summary>Places its object in one way if its parent is wide enough, and otherwise in another way.</summary>
public sealed class ByRoom : SelfFitting
{
    private bool? _hasRoom;

    /// <summary>Canvas units that the first way needs.</summary>
    public required float Needed { get; init; }
    public required Action<GameObject> Wide { get; init; }
    public required Action<GameObject> Narrow { get; init; }

    protected override void Fit()
    {
        var hasRoom = GameObject.Parent is not { } parent || parent.Rect.Width >= Needed;
        if (_hasRoom == hasRoom)
            return;
        _hasRoom = hasRoom;
        (hasRoom ? Wide : Narrow)(GameObject);
    }
}
