using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Lets a rock lose its parts as its health goes. They never come back.</summary>
public sealed class MultiplayerRockDestruction : Component
{
    private IHealth _health = null!;
    private CutPart[] _cutParts = [];
    private bool _isFollowing;

    public required GameObject SolidModel { get; init; }

    /// <summary>The object whose children are the parts, in the order in which they break off.</summary>
    public required GameObject CutModel { get; init; }

    /// <summary>Follows the rock's health from now on.</summary>
    public void Initialize()
    {
        if (_isFollowing)
            return;
        _isFollowing = true;
        _health.ValueChanged += HealthOnValueChanged;
        HealthOnValueChanged();
    }

    public void ReleaseAllParts()
    {
        Show(isWhole: false);
        Release(_cutParts.Length);
    }

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _cutParts = [.. CutModel.GetAllInChildren<Rigidbody>(inactive: true).Select(static body => new CutPart(body))];
        Show(isWhole: true);
    }

    protected override void OnDestroy()
    {
        if (_isFollowing)
            _health.ValueChanged -= HealthOnValueChanged;
    }

    private void HealthOnValueChanged()
    {
        // The small addition makes up for rounding errors: a third of 9 parts is 3.
        var count = (int)MathF.Floor((1 - _health.Percent) * _cutParts.Length + 1e-3f);
        Show(isWhole: count < 1);
        Release(count);
    }

    private void Show(bool isWhole) => (SolidModel.Active, CutModel.Active) = (isWhole, !isWhole);

    private void Release(int count)
    {
        for (var i = 0; i < Math.Min(count, _cutParts.Length); i++)
            if (!_cutParts[i].IsReleased)
                _cutParts[i].Release(this).Forget();
    }
}
