namespace Torvik.Places;

/// <summary>Thins out with what it hangs on: a clock would stay in the air before the player whom its tower has just uncovered.</summary>
public sealed class ThinsWith : Component
{
    private List<MeshRenderer> _parts = [];
    private float _left = 1;

    public required MeshRenderer Prop { get; init; }

    protected override void OnStart() => _parts = [.. GetAllInChildren<MeshRenderer>(inactive: true)];

    protected override void OnLateFrame()
    {
        // While the prop is whole, a part can still hide the player by itself.
        if (_left == 1 && Prop.Visibility == 1)
            return;

        _left = Prop.Visibility;
        foreach (var part in _parts)
            part.Visibility = _left;
    }
}
